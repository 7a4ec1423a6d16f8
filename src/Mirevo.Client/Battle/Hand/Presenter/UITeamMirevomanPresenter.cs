namespace Mirevo.Client.Battle;

/// <summary>Also knows what team mates lend each other, and looks at the other board of the team on a swipe.</summary>
public class UITeamMirevomanPresenter : UIBattleMirevoPresenter
{
    const float GlideTime = .5f;

    /// <summary>A swipe is quick and goes over a fifth of the screen. Slower ones lead the avatar about.</summary>
    const float SwipeTime = .35f, SwipeLength = .2f;

    Tween _glide;
    Vector2 _pressed;
    double _pressTime;

    /// <summary>The camera goes to a member's board.</summary>
    public void SwitchAreaByCamera(ChessPlayerBridge targetPlayer)
    {
        if (targetPlayer.playerCPPCore.is_dead)
        {
            UIBattleHelper.ShowErrorPopTips(BattleError.NotNow);
            return;
        }
        StopCamera();
        _glide = Tween.Move(BattleCamera.Instance.Node, targetPlayer.battleAreaLogic!.AreaOffsetPos, GlideTime)
            .OnComplete(() => UIBattlePlayerPanel.Instance.OnEnterPlayerArea(targetPlayer));
    }

    /// <summary>Whose board a swipe leads to.</summary>
    public static ChessPlayerBridge? FreshCameraMovePlayer() => Player?.Teammate;

    /// <summary>It stays where it is on its way to a member's board.</summary>
    public void StopCamera() => _glide.Kill();

    public override void Uninitialize()
    {
        StopCamera();
        base.Uninitialize();
    }

    protected override void OnTouchDown()
    {
        base.OnTouchDown();
        (_pressed, _pressTime) = (Pointer.CurrentPressPos, CheckVailEmpleClick() ? Time.Real : double.NegativeInfinity);
    }

    protected override void OnTouchUp()
    {
        if (Time.Real - _pressTime < SwipeTime && !IsZoomIn && FreshCameraMovePlayer() is { } mate
            && IsSwipeTo(mate, Pointer.CurrentPressPos - _pressed))
            SwitchAreaByCamera(mate);
        base.OnTouchUp();
    }

    /// <summary>
    /// What lies in the places between the boards stands for a piece elsewhere: the own one, or the copy on the own board.
    /// </summary>
    protected override UIChessData OnPressCardChange(UIChessData data) =>
        !data.isInShareSlot ? data : data.playerIndex == Player!.ID ? data.OrginData : data.MirrorData;

    /// <summary>A piece that is lent also gets a ring where it lies between the boards.</summary>
    protected override void OnSelectChessman(UIChessData data)
    {
        if (!data.isShareSource && !data.isShareTarget || UITeamChessmanPresenterPanel.Instance is not { } benches
            || Player is not { Teammate: { } mate } player || data.playerIndex != player.ID && data.playerIndex != mate.ID)
            return;
        var slot = data.CharacterInfo.share_slot_idx;
        foreach (var place in data.isShareTarget ? benches.TeammateShareList : benches.ShareList)
            if (place.Index == slot)
                SetSelectBattleCardEffect(true, place.Node, true);
    }

    /// <summary>The mate's board is pulled in from its side. Up and down lead there, too.</summary>
    static bool IsSwipeTo(ChessPlayerBridge mate, Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y)
        ? MathF.Abs(way.X) > SwipeLength * Screen.Width && mate.battleAreaLogic!.isLeft == way.X > 0
        : MathF.Abs(way.Y) > SwipeLength * Screen.Height;
}
