/*
 * Draws one cup card and opens its details on a click. Show keeps only the cup's id and fills the
 * name, intro and pictures, then calls RefreshTimeDisplay, which looks the cup up again by that id
 * and redraws lock, glow, state and times. So Show has to run first, after which the refresh can
 * be repeated alone.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The card of a cup. It glows when there is a match to play.</summary>
public class UITournamentItem : UILink
{
    const float BirthTime = .5f;
    const string BirthEffect = "Effect/Templates/UI:cup_opens";

    public Image ItemBg, ItemTitle, ItemIcon;
    public Text TournamentNameText, TournamentIntroText, TournamentDesText, TournamentTimeText, TournamentEnrollConditionText;
    public Node Glow, LockObj, EffectRect;

    ulong _id;
    /// <summary>
    /// Set by the first BornEft and not reset by Show, so a card plays its opening effect once even
    /// if it is filled again.
    /// </summary>
    bool _eftBornFlag;

    public void Show(TournamentPackInfo cup)
    {
        _id = cup.TournamentId;
        // Matches only a list of exactly three sprites; otherwise the card keeps the pictures it
        // had.
        if (TournamentUtility.GetTournamentSpriteByType(cup.TournamentType) is [var back, var title, var icon])
        {
            ItemBg.SetSpriteDynamic(back);
            ItemTitle.SetSpriteDynamic(title);
            ItemIcon.SetSpriteDynamic(icon);
        }
        TournamentNameText.Content = cup.TournamentName;
        // Takes the second description entry; without Data, or with fewer than two entries, the
        // text is empty.
        TournamentIntroText.Content = cup.Data is { TournamentDes: [_, var intro, ..] } ? Localization.GetText(intro) : "";
        RefreshTimeDisplay();
    }

    public void RefreshTimeDisplay()
    {
        if (TournamentMgr.Instance.GetTournamentPackInfoById(_id) is not { } cup)
            return;
        var status = cup.StatusInfo.CurRunningStatus;
        // Unlocked only when the cup has the status Begining and enrolment has begun too.
        var isLocked = status != ETournamentRunningStatus.Begining || !TournamentUtility.EnrollIsBegin(cup, out _);
        LockObj.SetActive(isLocked);
        Glow.SetActive(CupLook.CanPlay(cup));
        TournamentDesText.Content = isLocked ? "" : CupLook.StateOf(cup);
        TournamentTimeText.Content = CupLook.TimeOf(cup);
        // An ended cup is locked as well, but conditions for entering would be pointless there.
        TournamentEnrollConditionText.Content = isLocked && status != ETournamentRunningStatus.End
            ? TournamentUtility.GetTournamentEnrollConditions(cup) : "";
        if (!isLocked && !_eftBornFlag)
            BornEft();
    }

    public void OnClickItem()
    {
        // Stays the tip for a missing or cancelled cup, because || then skips IsAlreadyEnd, which
        // would overwrite it.
        var tip = "Tournament_Cancel_MailTitle";
        if (TournamentMgr.Instance.GetTournamentPackInfoById(_id) is not { IsCancel: false } cup
            || TournamentUtility.IsAlreadyEnd(cup, out tip))
            UIPopupTips.ShowLocalized(tip);
        else
            HallTournamentDetailsState.Enter(_id);
    }

    void BornEft()
    {
        _eftBornFlag = true;
        // Starts from nothing so that the tween has a size to grow from.
        ItemIcon.Node.Scale = Vector3.Zero;
        Tween.Scale(ItemIcon.Node, 1, BirthTime).SetEase(Ease.OutBounce);
        SceneObjectPoolMgr.Alloc(BirthEffect, EffectRect);
    }
}
