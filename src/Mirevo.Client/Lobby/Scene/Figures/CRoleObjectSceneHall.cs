namespace Mirevo.Client.Lobby;

/// <summary>The local player or a team member in the lobby.</summary>
public class CRoleObjectSceneHall : CRoleObject
{
    readonly Vector3 _configVector3;
    UIHeadTrain? _uiTrain;

    /// <param name="index">Place in the lobby; 0 is the local player.</param>
    public CRoleObjectSceneHall(PlayerInfo cr, int index, Node pos) : base(cr, pos)
    {
        if (MainObject == null)
            return;
        (Index, SkinID, _configVector3) = (index, cr.ChessPlayerSkin, MainObject.LocalScale);
        UpdateModelPos();
        _uiTrain = UIHead.Spown(this);
    }

    public int Index { get; }

    /// <summary>0 if the figure has no model.</summary>
    public uint SkinID { get; }

    /// <summary>Updates the position, which depends on the size of the team.</summary>
    public void UpdateModelPos()
    {
        if (MainObject == null)
            return;
        if (GlobalConfig.Instance.modelPos is { Count: > 0 } rows)
        {
            var places = rows[Math.Clamp(TeamManager.Instance.MemberIds.Count - 1, 0, rows.Count - 1)].bate12Pos;
            if (Index < places.Count)
                MainObject.LocalPosition = places[Index];
        }
        var cameras = CityRoleCamera.Instance;
        MainObject.LocalScale = _configVector3 * (CitySceneManager.IsTeamShown ? cameras.localTeamScale : cameras.localModelScale);
    }

    public override void OnDrag(Vector3 vector3) => MainObject?.Turn(vector3);

    public override void DestroyComponent()
    {
        base.DestroyComponent();
        UIHead.Despown(_uiTrain);
        _uiTrain = null;
    }
}
