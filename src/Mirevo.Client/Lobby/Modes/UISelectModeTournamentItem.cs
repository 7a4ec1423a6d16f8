/*
 * Draws a tournament card and keeps its lock up to date. SetModeData fills the card and calls
 * CheckAvailable, which decides between open, locked and counting down. While _updateTime is set,
 * HookUpdate redraws the countdown and calls CheckAvailable again when it reaches zero, so the
 * card opens without being filled anew.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A tournament with its current round. As long as that can't be played, the card counts down to when it can.</summary>
public class UISelectModeTournamentItem : UILink
{
    const float RevealTime = .5f;

    public Text TxtIntro, TxtTitle, TxtRound, TxtLockLimit;
    public Image ImgBg, ImgCup, Effect;
    public Node LockObj;

    TournamentPackInfo _tournamentInfo;
    /// <summary>
    /// The countdown value drawn last. CheckAvailable sets it to 0, so the first positive value is
    /// always drawn.
    /// </summary>
    long _shownTime;
    bool _updateTime;

    public void SetModeData(TournamentPackInfo info)
    {
        _tournamentInfo = info;
        TxtTitle.Content = info.TournamentName;
        // The second entry of the descriptions is the text for this card; with fewer than two the
        // label stays empty.
        TxtIntro.Content = info.Data is { TournamentDes: [_, var intro, ..] } ? Localization.GetText(intro) : "";
        TxtRound.Content = info.StatusInfo.CurRoundInfo?.Name ?? "";
        Effect.Node.SetActive(false);
        // Needs exactly three sprite names; with any other number the pictures stay as they are.
        if (TournamentUtility.GetTournamentModeSpriteByType(info.TournamentType) is [var background, var title, var cup])
        {
            ImgBg.SetSpriteDynamic(background);
            ImgCup.SetSpriteDynamic(title);
            Effect.SetSpriteDynamic(cup);
        }
        // Comes last, because it may switch on the effect that was hidden above.
        CheckAvailable();
    }

    protected override void HookUpdate()
    {
        if (!_updateTime)
            return;
        var left = TournamentUtility.GetRoundRemainActivityCountdown(_tournamentInfo.StatusInfo);
        if (left == 0)
            CheckAvailable();
        else if (left != _shownTime)
            TxtLockLimit.Content = Localization.GetText("ModeSelect_Tournament_TipsContent_1", Util.GetTimeRemain(left));
        _shownTime = left;
    }

    void CheckAvailable()
    {
        var round = _tournamentInfo.StatusInfo.CurRoundInfo;
        (_updateTime, _shownTime) = (false, 0);
        // Stays in use if the tournament is out, because && then skips the check that would
        // replace it.
        var tip = "ModeSelect_Tournament_TipsContent_2";
        if (!TournamentUtility.JudgeTournamentStateIsOut(_tournamentInfo, out _) && TournamentUtility.CheckRoundIsVaild(round, out tip))
        {
            var isOpen = TournamentUtility.JudgeRoundIsActivity(round, out tip);
            // Without the test for a positive countdown, a closed round with 0 left would be
            // checked again in each update.
            _updateTime = !isOpen && TournamentUtility.GetRoundRemainActivityCountdown(_tournamentInfo.StatusInfo) > 0;
            LockObj.SetActive(!isOpen);
            if (isOpen)
                Reveal();
        }
        else
            LockObj.SetActive(true);
        TxtLockLimit.Content = Localization.GetText(tip);
    }

    void Reveal()
    {
        Effect.Node.SetActive(true);
        foreach (var picture in (ReadOnlySpan<Image>)[ImgCup, Effect])
        {
            // The tween grows from the present scale to 1, so the picture has to start at zero.
            picture.Node.Scale = Vector3.Zero;
            Tween.Scale(picture.Node, 1, RevealTime).SetEase(Ease.OutBounce);
        }
    }

    public void Choose()
    {
        // The check itself switches the mode and shows the tip on failure. The window stays open
        // in that case.
        if (TournamentUtility.CheckTournamentMode(_tournamentInfo, switchModeIfOk: true, showTipIfError: true))
            UIHallSelectMode.CloseUI();
    }
}
