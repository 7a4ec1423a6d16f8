/*
 * Plays the change of rank after a ranked match, tier by tier. OpenUI checks that the data exists;
 * OnVisable turns it into a RankChange, sets up marks and buttons, and either shows the end value
 * at once or starts Run. Run moves the bar through Draw and calls Celebrate at each change of
 * tier. Run and OnClick both finish through ShowEndValue, and _hasEnded is the flag by which a
 * click stops the running routine.
 */
using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>Shows how a match changed the player's rank: the bar runs, and each new tier is celebrated.</summary>
[ResourceConfig("UI/Templates/Hall/CombatSettlement/UIHallSettlement")]
[Until(Stay.Screen)]
public class UIHallSettlement : UIMenu<UIHallSettlement>
{
    const string RiseTexts = "Settlement_CupLvUP", FallTexts = "Settlement_CupLvDown";
    const string RiseSound = "Sound/UI:explevelup", FallSound = "Sound/UI:systemhintnegative";
    const int ClicksToEnd = 2;
    const float StartDelay = .2f, RisePause = 1.75f, FallPause = 1, HopTime = .3f, HopSize = 1.25f;

    public Text textMMR, textCupLv, textCupValue, textMMRState;
    public Image picCup, picSlider;
    public Node picBackUp, picBackDown, goEffentUp, Protected, Shield, btnShare, btnFlaunt, Tips;

    RankChange _change;
    bool _isRankProtected, _hasEnded;
    int _clicks;

    /// <summary>Nothing opens without a ranked match.</summary>
    public static void OpenUI(object? arg = null)
    {
        // OnVisable reads the status and the table of cups without testing them, so both are
        // checked before the window opens.
        if (PvpStatusManager.Instance.pvpStatuDatas is not { Stat: not null } || CupDataMgr.Instance.AllCups.Count == 0)
            return;
        ShowPopup();
    }

    public static void Share() => UIShareCommon.OpenUI(AttachTab.UIShareLvUp, PvpStatusManager.Instance.pvpStatuDatas);

    /// <summary>Shows with which pieces it was done.</summary>
    public static void Flaunt() =>
        UIShareCommon.OpenUI(AttachTab.UIShareWin,
            PvpStatusManager.Instance.GetHistoryPvpCombatSettlement(PvpStatusManager.Instance.pvpCombatSettlement!));

    /// <summary>An impatient player skips the rest with the second click, and leaves with the next.</summary>
    public void OnClick()
    {
        // The back key comes here too. Click 1 is only counted, click 2 jumps to the end and click
        // 3 closes; once the bar has ended by itself, the first click closes.
        _clicks++;
        if (_hasEnded)
            Close();
        else if (_clicks >= ClicksToEnd)
            ShowEndValue();
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClick);
        var status = PvpStatusManager.Instance.pvpStatuDatas!;
        var score = status.Mode == PVPMODE.TeamBattleRank ? status.Stat.TMMR : status.Stat.MMR;
        // The change is the match's own points plus the cup addition, so the sign of the sum
        // decides between rise and fall: -20 and 25 make a rise of 5.
        _change = new RankChange(CupDataMgr.Instance.AllCups, score, status.MMRChangeOne + (int)status.MMRCupAdd);
        (_isRankProtected, _hasEnded, _clicks) = (status.RankProtected, false, 0);
        var isFall = _change.Change < 0;
        picBackUp.SetActive(!isFall);
        picBackDown.SetActive(isFall);
        goEffentUp.SetActive(false);
        Protected.SetActive(false);
        Shield.SetActive(BuffManager.Instance.CheckBuffValid(BuffEffectType.RankProtect, out _));
        // Sharing is offered only for a higher tier, while flaunting below needs no more than a
        // result without loss and at least one piece.
        btnShare.SetActive(_change.NewTier > _change.OldTier && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareSore));
        btnFlaunt.SetActive(!isFall
            && PvpStatusManager.Instance.pvpCombatSettlement?.MainPlayCampData is { PlayerStat.ChessList.Count: > 0 });
        ShowShareReward(true);
        When(SelfPlayerInfo.UpdateShareRewardTip, ShowShareReward);
        SayState(isFall);
        // There is no way for the bar to run in these cases, so the routine isn't started.
        if (_change.Change == 0 || _change.StaysOnTop)
            ShowEndValue();
        else
            StartRoutine(Run());
    }

    /// <summary>The first share of the day is rewarded.</summary>
    void ShowShareReward(bool isNews)
    {
        // The update event calls this as well; false leaves the tip as it is.
        if (isNews)
            Tips.SetActive(SelfPlayerInfo.ShareRewardIsGet((int)DailyShareType.RankUpgrade));
    }

    void SayState(bool isFall)
    {
        var texts = new List<string>();
        Localization.QueryTextByPrefix(isFall ? FallTexts : RiseTexts, texts);
        // Without a change neither praise nor comfort fits, so the line stays empty, as it does
        // when no text has the prefix.
        textMMRState.Content = _change.Change == 0 || texts.Count == 0 ? "" : texts[Rand.Shared.Range(0, texts.Count)];
        var (top, bottom, tier) = isFall ? ("ffffff", "bfd0ff", "afc4ff") : ("ffe9d0", "ffc47d", "ffea89");
        var gradient = textMMRState.Node.GetOrAdd<Gradient>();
        (gradient.Color1, gradient.Color2) = (UIUtility.StringToColor(top), UIUtility.StringToColor(bottom));
        textCupLv.Color = UIUtility.StringToColor(tier);
    }

    IEnumerator Run()
    {
        var isFall = _change.Change < 0;
        var (tier, share) = (_change.OldTier, _change.ShareOf(_change.OldTier, _change.Old));
        Draw(tier, share);
        yield return Wait.Seconds(StartDelay);
        while (!_hasEnded)
        {
            // Speed is in bar lengths per second, so the pace doesn't depend on the frame rate.
            share += (isFall ? -1 : 1) * _change.Speed * Time.Delta;
            var end = _change.ShareOf(_change.NewTier, _change.New);
            var isEndless = _change.LengthOf(tier) == 0; // the last tier: nothing runs there
            if (tier == _change.NewTier)
            {
                // A frame's step can overshoot the end, hence the comparison by direction instead
                // of equality. ShowEndValue then draws the exact place.
                if (isEndless || (isFall ? share <= end : share >= end))
                    break;
            }
            else if (isEndless || share is <= 0 or >= 1)
            {
                // The bar left the tier at its edge, or the tier has no length, as when a fall
                // begins in the last one. A fall enters the next tier with a full bar, a rise with
                // an empty one. From tier 4 to 6, tier 5 is run through whole and both changes are
                // celebrated.
                tier += isFall ? -1 : 1;
                share = isFall ? 1 : 0;
                Draw(tier, share);
                Celebrate(isFall);
                yield return Wait.Seconds(isFall ? FallPause : RisePause);
                goEffentUp.SetActive(false);
                // Returns to the loop's condition, so a click during the pause ends the run before
                // anything more is drawn.
                continue;
            }
            Draw(tier, share);
            yield return null;
        }
        // After a skip this repeats what OnClick has already shown, with the same result.
        ShowEndValue();
    }

    void Celebrate(bool isFall)
    {
        goEffentUp.SetActive(!isFall);
        // The cup jumps to 1.25 of its size and the tween brings it back to 1.
        picCup.Node.LocalScale = new Vector3(HopSize);
        Tween.Scale(picCup.Node, 1, HopTime).SetEase(Ease.OutBack);
        AudioManager.PlayEffect(isFall ? FallSound : RiseSound);
    }

    void Draw(int tier, float share)
    {
        var (row, length) = (_change.Tier(tier), _change.LengthOf(tier));
        // A tier without length shows the points above its start. Math.Min keeps the unsigned
        // difference from wrapping when a fall leaves that tier: with New 950 and Score 1000 it is
        // 950 - 950 = 0. Elsewhere a share of .5 in a tier of 200 gives 100.
        var inTier = length == 0 ? _change.New - Math.Min(_change.New, row.Score) : (uint)(share * length);
        picSlider.FillAmount = share;
        textCupLv.Content = Localization.GetCfgText(row.Name);
        picCup.SetSpriteDynamic(row.Icon);
        textCupValue.Content = length == 0 ? $"{inTier}" : $"{inTier}/{length}";
        // The change counts along with the bar: 1000 + 100 in the tier against an old score of
        // 1050 shows +50. The casts come before the subtraction so that a fall can be negative.
        ShowChange((int)(row.Score + inTier) - (int)_change.Old);
    }

    void ShowEndValue()
    {
        // Set first, as Run tests it after each wait.
        _hasEnded = true;
        goEffentUp.SetActive(false);
        Draw(_change.NewTier, _change.ShareOf(_change.NewTier, _change.New));
        // Must follow Draw, whose own figure comes from a share cut to whole points and may miss
        // the true change by one.
        ShowChange(_change.Change);
        Protected.SetActive(_isRankProtected);
    }

    void ShowChange(int change) => textMMR.Content = change < 0 ? $"{change}" : $"+{change}";
}
