/*
 * Plays the gains of the last match as one long routine. OpenUI shows the window only if there is
 * a status, and OnVisable hides the later parts and starts Run. Run fills the bar level by level
 * through Fill, then Finish counts up the candy and team awards, runs the stars and offers the
 * pass. A click closes the window only after Finish has set _hasEnded; before that, two quick ones
 * raise Time.Scale, which has to be put back to 1 at the end or on closing.
 */
using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>Shows what a match gave to the account: experience, level by level, then candy. A double click hurries it.</summary>
[ResourceConfig("UI/Templates/Hall/CombatSettlement/UIHallLevelUp")]
[Until(Stay.Screen)]
public class UIHallLevelUp : UIMenu<UIHallLevelUp>
{
    /// <summary>
    /// LeastTime and MostTime bound the filling of one level, however small or large the gain.
    /// </summary>
    const float EnterTime = .5f, LeastTime = 1, MostTime = 3, LevelPause = 1.5f, CountTime = 1.5f;
    const float DoubleClick = .25f, Hurry = 10;
    const string LevelSound = "Sound/UI:explevelup", CountSound = "Sound/UI:click";

    public Text TxtTitle, txtCurLv, txtExpAdd, txtWeeklyExp, txtCandy, txtTeamAward, txtExtraExp, txtBootAdd, txtVipAdd;
    /// <summary>The bar, and over it the part that was there before the match.</summary>
    public Image imgProcessLvChg, imgProcessLvOri;
    public Image imgBootType, imgVip;
    public Node PSUpgrade, goCandy, goTeam, goExtraExp, goBoot, goVip;
    public UIMatchStars Stars;
    public UIPassOffer PassOffer;

    bool _hasEnded;
    double _preClickTime;
    /// <summary>
    /// The handle of the looping sound, needed to stop it. The counters run one after the other, so
    /// one field is enough.
    /// </summary>
    uint _ticking;

    public static void OpenUI(object? arg = null)
    {
        // OnVisable relies on this check when it takes the status as not null.
        if (PvpStatusManager.Instance.pvpStatuDatas != null)
            IsVisable = true;
    }

    public void OnClickContinue()
    {
        if (_hasEnded)
        {
            Close();
            return;
        }
        // Two clicks less than a quarter of a second apart set the speed to 10, which lasts until
        // Finish or until the window closes.
        if (Time.Real - _preClickTime < DoubleClick)
            Time.Scale = Hurry;
        _preClickTime = Time.Real;
    }

    protected override void OnUninitialize()
    {
        // Time.Scale is shared, so closing in the middle would otherwise leave it hurried. The
        // sound loops and has to be stopped here for the same reason.
        Time.Scale = 1;
        StopTicking();
    }

    protected override void OnVisable()
    {
        // The back key counts as a click, so it can't close the window early either.
        When(BackKey.Pressed, OnClickContinue);
        foreach (var later in (Node[])[TxtTitle.Node, txtWeeklyExp.Node, PSUpgrade, goCandy, goTeam, goExtraExp, goBoot, goVip,
            Stars.Node, PassOffer.Node])
            later.SetActive(false);
        (_hasEnded, _preClickTime) = (false, 0);
        StartRoutine(Run(PvpStatusManager.Instance.pvpStatuDatas!));
    }

    IEnumerator Run(CSNtfPvpStatus status)
    {
        // Gives the level and experience from before the match, from which the loop adds ChangeExp
        // again.
        CfgDataMgr.Instance.GetAccountStartData(status.Level, status.CurrencyExp, status.ChangeExp, out var level, out var experience);
        Draw(level, experience);
        SayExperience(status, 0);
        txtExpAdd.Node.LocalScale = new Vector3(1, 0, 1);
        Tween.Scale(txtExpAdd.Node, 1, EnterTime).SetEase(Ease.OutBack);
        yield return Wait.Seconds(EnterTime);
        // With 70 of 100 and a gain of 60, the first round fills 30 and raises the level, and the
        // second fills 30 of the next. The check that NeedExp is not below experience keeps the
        // unsigned subtraction from wrapping.
        for (var left = status.ChangeExp; left > 0 && CfgDataMgr.Instance.GetAccountLevelData(level) is { } row
            && row.NeedExp >= experience;)
        {
            var part = Math.Min(left, row.NeedExp - experience);
            yield return Fill(status, level, experience, part, status.ChangeExp - left);
            left -= part;
            experience += part;
            // Ends when the level isn't full, or at the highest level, where no rise may be shown.
            if (experience < row.NeedExp || level >= CfgDataMgr.Instance.MaxAccountLv)
                break;
            // Both bars start at the new level's zero, so the part from before the match
            // disappears.
            Draw(++level, experience = 0);
            TxtTitle.Node.SetActive(true);
            PSUpgrade.SetActive(true);
            AudioManager.PlayEffect(LevelSound);
            yield return Wait.Seconds(LevelPause);
            PSUpgrade.SetActive(false);
        }
        yield return Finish(status);
    }

    /// <summary>
    /// Moves only the upper bar; the old part stays as Draw left it. The text counts on from
    /// before, so it doesn't restart with each level.
    /// </summary>
    IEnumerator Fill(CSNtfPvpStatus status, uint level, uint from, uint part, uint before)
    {
        // At least 1, because the next line divides by it.
        var need = Math.Max(1, CfgDataMgr.Instance.GetAccountLevelData(level)?.NeedExp ?? 1);
        // Half a level takes 1.5 seconds and a whole one 3, while a tenth is raised from 0.3 to 1.
        var time = Math.Clamp((float)part / need * MostTime, LeastTime, MostTime);
        StartTicking();
        for (var past = 0f; past < time; past += Time.Delta)
        {
            var now = (uint)(part * past / time);
            imgProcessLvChg.FillAmount = ShareOf(level, from + now);
            SayExperience(status, before + now);
            yield return null;
        }
        StopTicking();
        // The loop stops short of the full amount and rounds down, so the exact values are set
        // once more.
        imgProcessLvChg.FillAmount = ShareOf(level, from + part);
        SayExperience(status, before + part);
    }

    IEnumerator Finish(CSNtfPvpStatus status)
    {
        txtWeeklyExp.Node.SetActive(true);
        txtWeeklyExp.Content = Localization.GetText("LvUp_1", status.WeekExp, CfgDataMgr.Instance.CommonCfgInfo?.WeekExpLimit ?? 0);
        // The rates are in hundredths of a percent: 2000 without a buff gives 20%.
        var bonus = (status.CandyExpRate + status.BuffExpRate) / 100;
        goExtraExp.SetActive(bonus > 0);
        txtExtraExp.Content = $"{bonus}%";
        ShowPrivileges(SelfPlayerInfo.PlayerInfo);
        // LevelUpAward is added unfiltered, as CountUp itself leaves out what isn't money.
        yield return CountUp(goCandy, txtCandy, [.. status.Award.Where(PvpStatusManager.IsMoney), .. status.LevelUpAward]);
        yield return CountUp(goTeam, txtTeamAward, [.. status.TeamPvpAward]);
        yield return Stars.Run(status);
        PassOffer.Offer();
        // Set only after the stars have run and the pass has been offered, so that clicks can't
        // close the window before.
        _hasEnded = true;
        Time.Scale = 1;
    }

    /// <summary>Where the bonus comes from: the messenger that started the game, and its club.</summary>
    void ShowPrivileges(PlayerInfo player)
    {
        // On leaving here both marks stay hidden, as OnVisable left them.
        if (!OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_DoublePlatformPrivilege)
            || CfgDataMgr.Instance.CommonCfgInfo is not { } rules)
            return;
        goBoot.SetActive(player.LaunchType != LAUNCHTYPE.LaunchGame);
        imgBootType.SetSpriteDynamic(player.GetBootTypeSprite(needMinSprite: false));
        txtBootAdd.Content =
            $"+{(player.LaunchType == LAUNCHTYPE.LaunchChirra ? rules.ChirraGameCenterLevelExpBonus : rules.ParloGameCenterLevelExpBonus)}%";
        goVip.SetActive(!player.GetParloVipTypeIsNone);
        imgVip.SetSpriteDynamic(player.GetVipSprite);
        txtVipAdd.Content =
            $"+{(player.ChannelVipType == CHANNELVIPTYPE.ChannelvipParlovip ? rules.ParloVipLevelExpBonus : rules.ParloSvipLevelExpBonus)}%";
    }

    public void OnShowExpBuffTips() => Explain(BuffEffectType.Exp, goExtraExp, "Bag_Name_3001", eTipsPos.Below);

    public void OnShowCandyBuffTips() => Explain(BuffEffectType.Money, goCandy, "Bag_Name_3051", eTipsPos.Right);

    public void OnShowPassportTips() => Explain(BuffEffectType.Passport, Stars.goExtraBP, "Bag_Name_3102", eTipsPos.Above);

    static void Explain(BuffEffectType type, Node place, string title, eTipsPos side)
    {
        const float Away = 50;
        // The check also supplies the text of the tip; without a valid buff nothing opens.
        if (BuffManager.Instance.CheckBuffValid(type, out var tip, packTip: true))
            UIPopupTipsExt.ShowItem(place, Localization.GetText(title), tip, side, isNeedShade: true, Away);
    }

    /// <summary>
    /// Shows its place only if the money among the awards is above zero. With a sum of zero it ends
    /// at once, and the next step follows without a pause.
    /// </summary>
    IEnumerator CountUp(Node place, Text text, List<Award> awards)
    {
        var count = awards.Where(PvpStatusManager.IsMoney).Sum(award => award.Count);
        place.SetActive(count > 0);
        if (count == 0)
            yield break;
        StartTicking();
        for (var past = 0f; past < CountTime; past += Time.Delta)
        {
            text.Content = $"+{(long)(count * past / CountTime):N0}";
            yield return null;
        }
        StopTicking();
        text.Content = $"+{count:N0}";
    }

    void Draw(uint level, uint experience)
    {
        txtCurLv.Content = $"{level}";
        imgProcessLvChg.FillAmount = imgProcessLvOri.FillAmount = ShareOf(level, experience);
    }

    /// <summary>
    /// A level without a row, or one that needs nothing, gives a full bar. Otherwise 50 of 200
    /// gives 0.25.
    /// </summary>
    static float ShareOf(uint level, uint experience) =>
        CfgDataMgr.Instance.GetAccountLevelData(level)?.NeedExp is > 0 and var need ? (float)experience / need : 1;

    /// <summary>What comes from bonuses is counted apart.</summary>
    void SayExperience(CSNtfPvpStatus status, uint gained)
    {
        // With 240 gained, 40 of it extra, the normal part is 200: 150 reads "150" and 230 reads
        // "200 (+30)". Math.Min keeps the result from wrapping if the extra is larger than the
        // total.
        var normal = status.ChangeExp - Math.Min(status.ExtraExp, status.ChangeExp);
        txtExpAdd.Content = Localization.GetText("LvUp_2", gained > normal ? $"{normal} (+{gained - normal})" : $"{gained}");
    }

    /// <summary>Goes on while a number runs.</summary>
    void StartTicking()
    {
        if (AudioManager.HasInstance)
            _ticking = AudioManager.Instance.PlayLoopSound(CountSound, 1, AudioGroupType.Effect);
    }

    void StopTicking()
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.StopSound(_ticking);
    }
}
