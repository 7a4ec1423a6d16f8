/*
 * Sends the avatar to the ground point that was pressed. UpdateChessPlayerMove uses up the press
 * flag and checks the pause, the zoom and what lies under the pointer; SendChessPlayerMoveCommand
 * then clamps the point to WalkArea, marks it and sends the move. Player is whose board is shown,
 * HostPlayer who plays here, and the two can differ.
 */
namespace Mirevo.Client.Battle;

/// <summary>A press on empty ground sends the player's avatar there.</summary>
public partial class UIBattleMirevoPresenter
{
    const float WalkPause = .2f, EdgeDistance = .5f;

    double _lastChessplayerMoveTime;

    /// <summary>A press has begun in this frame.</summary>
    bool _isPressed;

    void UpdateChessPlayerMove()
    {
        // The flag is cleared before the checks, so a refused press is dropped and not tried again
        // in a later frame.
        var isPressed = _isPressed;
        _isPressed = false;
        if (isPressed && Time.Real - _lastChessplayerMoveTime > WalkPause && !IsZoomIn && !HasOperation && MayWalk()
            && Pointer.CurSelectObject?.Get<HeroCardElement>() == null && CheckVailEmpleClick())
            SendChessPlayerMoveCommand(BattleLogicHelper.HostPlayer!);
    }

    /// <summary>The own avatar is at the board being watched.</summary>
    static bool MayWalk() => GameSettings.Instance.MoveChessClickOn && BattleLogicHelper.CreateInfo is { IsWatch: false }
        && BattleLogicHelper.HostPlayer?.battleAreaLogic.SelfChessPlayer is { } avatar && avatar.Area == Player!.battleAreaLogic;

    public void SendChessPlayerMoveCommand(ChessPlayerBridge player)
    {
        var area = Player!.battleAreaLogic;
        if (area.SelfChessPlayer is null || BattleLogicHelper.FrameProcessor is not { } sender)
            return;
        var (low, high, edge) = WalkArea(area.AreaOffsetPos);
        var target = Vector3.Clamp(BattleCamera.Instance.GroundAt(Pointer.CurrentPressPos), low, high);
        if (Player != player)
            target.X = edge;
        area.ShowEffect(BattleConfig.Instance.ChessPlayerClicpMoveRes, SceneTemplatesArea.Instance.Node, target);
        _lastChessplayerMoveTime = Time.Real;
        // The effect takes the point in the world, the command takes it relative to the avatars'
        // root, so the order matters.
        target -= area.ChessPlayerRoot.Position;
        sender.MoveChessPlayer(new(target.X, target.Z), (uint)CommandMoveChessPlayer.EMoveType.Move);
    }

    /// <summary>Corners of the ground where avatars walk, and where visitors stand. Team mates have it mirrored.</summary>
    static (Vector3 Low, Vector3 High, float Edge) WalkArea(Vector3 place)
    {
        var (low, high) = (BattleConfig.Instance.PlayerMoveLimitArea[0], BattleConfig.Instance.PlayerMoveLimitArea[1]);
        var (shown, host) = (Player!, BattleLogicHelper.HostPlayer);
        if (shown.Teammate is null)
            return (low, high, high.X - EdgeDistance);
        // Mirroring negates and swaps the corners, which keeps Low below High for the clamp. With
        // place.X 10, low.X 1 and high.X 5 the plain area spans 11 to 15 with its edge at 11.5,
        // the mirrored one 5 to 9 with its edge at 8.5.
        return shown == host || shown.TeamIndex == 0 && shown != host?.Teammate
            ? (place + low, place + high, (place + low).X + EdgeDistance)
            : (place - high, place - low, (place - low).X - EdgeDistance);
    }
}
