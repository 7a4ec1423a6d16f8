namespace Mirevo.Client.Economy;

/// <summary>How far the player is with the pass, and how long it still runs.</summary>
public class PassportDataView : UILink
{
    public Image StarProgressSlider;
    public Text lvText, leftTime, seasonTimeText, weekPassportStar, starProgressText;

    ClockFace _clock;

    protected override void HookEnable()
    {
        var pass = BattlePassportMgr.Instance;
        Follow(RefreshView, pass.BPStarChgDlg, pass.DataChgDlg, pass.UnlockStateDlg);
        Repeat(ShowTimeLeft, 0, 1);
    }

    public void ShowTimeLeft()
    {
        var pass = BattlePassportMgr.Instance;
        if (_clock.HasMoved((long)pass.TimeLeft.TotalSeconds, hasSeconds: true))
            leftTime.Content = Localization.GetText("MeleeMode_0", pass.PassportTimeRemainingStr(isBuyView: false));
    }

    void RefreshView()
    {
        var pass = BattlePassportMgr.Instance;
        var (stars, needed) = pass.CurLvProgress;
        seasonTimeText.Content = pass.PassportTimeStr;
        lvText.Content = $"{pass.CurLv}";
        weekPassportStar.Content = Localization.GetFact("BattlePassport_31", $"{pass.WeekStar:N0}/{pass.WeekSraeLimir:N0}");
        starProgressText.Content = pass.IsMaxBPLv ? Localization.GetText("MainPlayer_25") : $"{stars:N0}/{needed:N0}";
        StarProgressSlider.FillAmount = needed == 0 ? 0 : (float)stars / needed;
    }
}
