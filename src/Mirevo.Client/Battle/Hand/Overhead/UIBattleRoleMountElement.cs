namespace Mirevo.Client.Battle;

/// <summary>Base of what floats above a piece. Follows it, and shrinks with its distance from the camera.</summary>
public class UIBattleRoleMountElement : Component
{
    /// <summary>At this distance from the camera it has its own size.</summary>
    const float FullSizeDistance = 14.32842f;

    /// <summary>Out of sight.</summary>
    static readonly Vector3 _farAway = new(1000);

    [NotAuthored] public RoleMountData? MountData;

    /// <summary>Its piece is shown somewhere else. Ends when it gets another one.</summary>
    [NotAuthored] public bool IsAway;

    /// <returns>False if there is no such piece yet.</returns>
    public bool FreshView(RoleMountData? data)
    {
        if (data is not { IsVail: true })
        {
            ClearView();
            return false;
        }
        (MountData, IsAway) = (data, false);
        OnFreshView(data.GetCardData());
        FreshPos();
        return true;
    }

    public void ClearView()
    {
        OnClearView();
        MountData = null;
        Node.SetActive(false);
    }

    public void UnInstall() => ClearView();

    /// <summary>Called late in each frame.</summary>
    public void Run()
    {
        FreshPos();
        OnUpdate();
    }

    public void FreshPos()
    {
        if (MountData is not { } data || !SceneTemplatesArea.HasInstance || !SceneTemplatesArea.Instance.CheckInstall())
            return;
        if (!data.IsVail || BattleLogicHelper.LockPlayer is { playerCPPCore.is_dead: true })
        {
            ClearView();
            return;
        }
        var figure = data.MountPoint;
        var anchor = figure?.Position ?? CellOf(data) ?? _farAway;
        if (BattleCamera.Instance is not { Cam: var camera }
            || Vector3.Distance(anchor, camera.Node.Position) is not (> 0 and var distance))
            return;
        Node.Position = UIBattleHelper.PlaceOnScreen(anchor);
        Node.SetActive(figure != null && !IsAway && !data.IsTravelling);
        Node.LocalScale = new Vector3(FullSizeDistance / distance);
    }

    protected virtual void OnFreshView(UIChessData cardData) { }

    protected virtual void OnClearView() { }

    public virtual void OnUpdate() { }

    static Vector3? CellOf(RoleMountData data) =>
        data.IsVailBattle ? SceneTemplatesArea.Instance.GetGrid(data.BattleCard.PosX, data.BattleCard.PosY)?.Node.Position : null;
}
