/*
 * Turns a press on open ground into a walk command for an avatar. The press is checked first; then
 * its camera ray is cut with the ground, held inside the allowed area and sent as an offset from
 * the avatar root. Sending stores the time in _lastChessplayerMoveTime, against which the next
 * press is measured.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    /// <summary>Seconds between two walks.</summary>
    const float WalkInterval = .2f;

    /// <summary>How far from the edge of the ground guests stay.</summary>
    const float GuestMargin = .5f;

    float _lastChessplayerMoveTime;

    /// <summary>A press on free ground sends the own avatar there.</summary>
    protected virtual void UpdateChessPlayerMove()
    {
        if (Input.Touches is [{ Phase: TouchPhase.Began }, ..] && Time.Real - _lastChessplayerMoveTime > WalkInterval && !HasOperation && !IsZoomIn && CheckVailEmpleClick())
            SendChessPlayerMoveCommand(BattleLogicHelper.HostPlayer!);
    }

    void SendChessPlayerMoveCommand(ChessPlayerBridge player)
    {
        var ray = BattleCamera.Instance.Cam.Ray(Pointer.CurrentPressPos);
        // A level or rising ray never meets the ground, and the limits need at least two corners.
        if (ray.Direction.Y >= 0 || BattleConfig.Instance.PlayerMoveLimitArea is not [var least, var most, ..])
            return;
        var (host, area) = (Player!, Player!.battleAreaLogic);
        var guestX = most.X - GuestMargin;
        if (player.Teammate != null)
        {
            var isLeft = host == BattleLogicHelper.HostPlayer || host.TeamIndex == 0 && host != player.Teammate;
            (least, most) = isLeft ? (area.AreaOffsetPos + least, area.AreaOffsetPos + most) : (area.AreaOffsetPos - most, area.AreaOffsetPos - least);
            guestX = isLeft ? least.X + GuestMargin : most.X - GuestMargin;
        }
        // The factor brings the height to zero: from height 10 with direction -0.5 it is 20, and
        // 10 - 20 * 0.5 = 0.
        var target = Vector3.Clamp(ray.Origin + ray.Direction * (ray.Origin.Y / -ray.Direction.Y), least, most);
        // After the clamp, so that a guest chooses only the depth and keeps to one side.
        if (host != player)
            target.X = guestX;
        area.ShowEffect(BattleConfig.Instance.ChessPlayerClicpMoveRes, area.ArtRoot, target - area.ArtRoot.Position);
        _lastChessplayerMoveTime = (float)Time.Real;
        var way = target - area.ChessPlayerRoot.Position;
        BattleLogicHelper.FrameProcessor.MoveChessPlayer(new Vector2(way.X, way.Z), (uint)CommandMoveChessPlayer.EMoveType.Move);
    }

    bool MayWalk() => BattleLogicHelper.CreateInfo is { IsWatch: false } && GameSettings.Instance.MoveChessClickOn
        && BattleLogicHelper.HostPlayer?.battleAreaLogic.SelfChessPlayer is { } avatar && avatar.Area == Player!.battleAreaLogic;
}
