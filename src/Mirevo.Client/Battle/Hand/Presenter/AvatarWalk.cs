/*
 * Turns a press into a walk order for the avatar. OnPress only raises a flag; Update takes it and
 * calls Send if the pause, the zoom, a running operation and whatever lies under the pointer allow
 * it. Send limits the ground point to the walkable area, shows the click effect there and hands
 * the order to the frame processor.
 */
namespace Mirevo.Client.Battle;

/// <summary>A press on empty ground sends the player's avatar there.</summary>
sealed class AvatarWalk(UIBattleMirevoPresenter hand)
{
    const float Pause = .2f, EdgeDistance = .5f;

    double _sentAt;
    bool _isPressed;

    static ChessPlayerBridge Shown => BattleLogicHelper.LockPlayer!;

    static InputListenerManager Pointer => InputListenerManager.Instance;

    /// <summary>A press has begun in this frame.</summary>
    public void OnPress() => _isPressed = true;

    public void Update()
    {
        // Lowered before the checks, so a refused press is dropped and not carried out later.
        var isPressed = _isPressed;
        _isPressed = false;
        if (isPressed && Time.Real - _sentAt > Pause && !hand.IsZoomIn && !hand.HasOperation && MayWalk()
            && Pointer.CurSelectObject?.Get<HeroCardElement>() == null && hand.CheckVailEmpleClick())
            Send(BattleLogicHelper.HostPlayer!);
    }

    public void Send(ChessPlayerBridge player)
    {
        var area = Shown.battleAreaLogic;
        if (area.SelfChessPlayer is null || BattleLogicHelper.FrameProcessor is not { } sender)
            return;
        var (low, high, edge) = WalkArea(area.AreaOffsetPos);
        var target = Vector3.Clamp(BattleCamera.Instance.GroundAt(Pointer.CurrentPressPos), low, high);
        // While another player's board is shown, X is fixed to the edge and only Z follows the
        // pointer.
        if (Shown != player)
            target.X = edge;
        area.ShowEffect(BattleConfig.Instance.ChessPlayerClicpMoveRes, SceneTemplatesArea.Instance.Node, target);
        _sentAt = Time.Real;
        // The effect above needed the unshifted point; the order is relative to ChessPlayerRoot.
        target -= area.ChessPlayerRoot.Position;
        sender.MoveChessPlayer(new(target.X, target.Z), (uint)CommandMoveChessPlayer.EMoveType.Move);
    }

    /// <summary>The own avatar is at the board being watched.</summary>
    static bool MayWalk() => GameSettings.Instance.MoveChessClickOn && BattleLogicHelper.CreateInfo is { IsWatch: false }
        && BattleLogicHelper.HostPlayer?.battleAreaLogic.SelfChessPlayer is { } avatar && avatar.Area == Shown.battleAreaLogic;

    /// <summary>Corners of the ground where avatars walk, and where visitors stand. Team mates have it mirrored.</summary>
    static (Vector3 Low, Vector3 High, float Edge) WalkArea(Vector3 place)
    {
        var (low, high) = (BattleConfig.Instance.PlayerMoveLimitArea[0], BattleConfig.Instance.PlayerMoveLimitArea[1]);
        if (Shown.Teammate is null)
            return (low, high, high.X - EdgeDistance);
        // On the mirrored side the corners swap roles so that low stays below high: limits -4 and
        // 6 around 0 become -6 and 4, with the edge at 3.5.
        return Shown.battleAreaLogic.isLeft
            ? (place + low, place + high, (place + low).X + EdgeDistance)
            : (place - high, place - low, (place - low).X - EdgeDistance);
    }
}
