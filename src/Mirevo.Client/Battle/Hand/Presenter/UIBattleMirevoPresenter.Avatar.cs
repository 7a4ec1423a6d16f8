namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    const float AvatarInterval = .2f, EdgeDistance = .5f;
    const string CellName = "Grid_";

    float _lastChessplayerMoveTime;

    /// <summary>A click on the ground leads the own avatar there.</summary>
    protected virtual void UpdateChessPlayerMove()
    {
        if (Time.Real - _lastChessplayerMoveTime <= AvatarInterval || !Input.WasPressed(MouseButton.Left) || HasOperation || IsZoomIn)
            return;
        if (Pointer.CurSelectObject is not { } pressed || pressed.Name.StartsWith(CellName, StringComparison.Ordinal))
            SendChessPlayerMoveCommand(BattleLogicHelper.HostPlayer!);
    }

    public void SendChessPlayerMoveCommand(ChessPlayerBridge player)
    {
        if (Player is not { battleAreaLogic: { SelfChessPlayer: not null } area } shown || BattleLogicHelper.FrameProcessor is not { } link)
            return;
        var ray = BattleCamera.Instance.Cam.Ray(Pointer.CurrentPressPos);
        var place = ray.Origin - ray.Direction * (ray.Origin.Y / ray.Direction.Y);
        var (lower, upper) = (BattleConfig.Instance.PlayerMoveLimitArea[0], BattleConfig.Instance.PlayerMoveLimitArea[1]);
        float edge;
        if (shown.Teammate is null)
            edge = upper.X - EdgeDistance;
        else if (shown.ID == player.ID || shown.TeamIndex == 0 && shown.ID != player.Teammate?.ID)
        {
            (lower, upper) = (area.AreaOffsetPos + lower, area.AreaOffsetPos + upper);
            edge = lower.X + EdgeDistance;
        }
        else
        {
            (lower, upper) = (area.AreaOffsetPos - upper, area.AreaOffsetPos - lower);
            edge = upper.X - EdgeDistance;
        }
        place = Vector3.Clamp(place, lower, upper);
        if (shown.ID != player.ID)
            place.X = edge;
        area.ShowEffect(BattleConfig.Instance.ChessPlayerClicpMoveRes, SceneTemplatesArea.Instance.Node, place);
        _lastChessplayerMoveTime = (float)Time.Real;
        var way = place - area.ChessPlayerRoot.Position;
        link.MoveChessPlayer(new Vector2(way.X, way.Z), 0);
    }

    void WatchAvatar()
    {
        if (GameSettings.Instance.MoveChessClickOn && BattleLogicHelper.CreateInfo is { IsWatch: false }
            && BattleLogicHelper.HostPlayer?.battleAreaLogic.SelfChessPlayer is { Area: { } area } && area == Player!.battleAreaLogic)
            UpdateChessPlayerMove();
    }
}
