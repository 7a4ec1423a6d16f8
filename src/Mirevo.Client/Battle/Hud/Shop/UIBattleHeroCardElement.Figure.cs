namespace Mirevo.Client.Battle;

public partial class UIBattleHeroCardElement
{
    /// <summary>Where the figure stands, and what moves it there.</summary>
    [Optional] public Node? SelectModelOffsetPoint;
    [Optional] public Animator? ModelAnim;

    BattleShopChessNode _chessNode;
    string _curModelAnimName = "";

    public void FreshModelView()
    {
        if (Data.IsNull || SelectModelOffsetPoint == null || _chessNode.isCreate())
            return;
        var path = UIBattleHelper.GetHeroModeUnUIPath(Data);
        if (path != "")
            _chessNode = BattleShopRoleNodeManager.Get().AddBattleShopNode(path, SelectModelOffsetPoint);
    }

    public void ClearModel()
    {
        PlayLoopAnim(_curModelAnimName, false);
        BattleShopRoleNodeManager.Get().RemoveBattleShopRole(_chessNode);
        _chessNode = default;
        if (CardPoint != null)
            CardPoint.LocalPosition = default;
    }

    /// <summary>Shows or hides the figure.</summary>
    public void SetModelActive(bool active)
    {
        if (active)
            FreshModelView();
        else
            ClearModel();
    }

    public void PlayLoopAnim(string animName, bool active)
    {
        if (string.IsNullOrEmpty(animName))
            return;
        if (_curModelAnimName != "")
            ModelAnim.DoSetBool(_curModelAnimName, false);
        _curModelAnimName = active ? animName : "";
        ModelAnim.DoSetBool(animName, active);
    }

    /// <summary>The movements of <see cref="ModelAnim"/>.</summary>
    public RoleAnimInfo ModelAnimInfo => RoleAnimInfo.Get(ModelAnim);

    /// <param name="animId">Or its name. Nothing happens if the figure doesn't have it.</param>
    public void PlayAnim(NameHash animId)
    {
        if (ModelAnimInfo.StateIdDict.ContainsKey(animId))
            ModelAnim.DoPlay(animId);
    }

    public void PlayModelAppearEffect() => _chessNode.PlayAnim();

    /// <summary>Figures are only taken for cards that can be seen.</summary>
    protected override void HookEnable() => FreshModelView();

    protected override void HookDisable() => ClearModel();
}
