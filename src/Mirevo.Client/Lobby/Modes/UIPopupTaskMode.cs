namespace Mirevo.Client.Lobby;

/// <summary>This week's melee: its rules, the task with its award, and the way in.</summary>
[ResourceConfig("UI/Templates/Hall/ModeTask/UIPopupTaskMode"), AutoCreateSingleton]
[Until(Stay.Screen)]
public class UIPopupTaskMode : UIClosableMenu<UIPopupTaskMode>
{
    const int MostRules = 100;

    public Image Bg;
    public Text Title, BackstoryText, Rules, EndTimeText, TaskDesText, ProgressText, AwardText, GetAwardText;
    public Image AwardIcon;
    public Slider ProgressSlder;
    public GrayGraphics GetAwardBtn;

    /// <summary>The light of the bar, once there is progress: around the full one, or at the end of another.</summary>
    public Node EffectObj;
    public Node[] EffectSlider = [];

    MeleeData? _meleeData;

    static ModeMgr Modes => ModeMgr.Instance;

    /// <summary>The week's own.</summary>
    public static void OpenUI(object? arg = null) => Open(CfgDataMgr.Instance.GetMeleeData(SelfPlayerInfo.WeekIdx));

    public static void Open(MeleeData? data)
    {
        if (data == null)
            return;
        if (!Modes.CheckModeIsOpen(PVPMODE.Melee))
        {
            Modes.UpdateCurrentMode();
            UIPopupTips.ShowLocalized("MeleeMode_9");
            return;
        }
        ShowPopup();
        Instance.Fill(data);
    }

    /// <summary>It is played alone, and the chosen mode stays for the matches after it.</summary>
    public void Begin()
    {
        if (!Modes.CheckModeLvUnlock(PVPMODE.Melee, out var level))
            UIPopupTips.Show(Localization.GetText("Mode_Tips_6_short", level));
        else if (TeamManager.Instance.HasTeam)
            UIPopupDialog.Confirm(Localization.GetText("MeleeMode_Team"), static () => TeamManager.Instance.ReqLeaveTeam(Search));
        else
            Search();
    }

    public void OnClickGetAwrard()
    {
        if (!Modes.CheckMeleeTaskIsFinish())
            UIPopupTips.ShowLocalized("MeleeMode_2");
        else if (SelfPlayerInfo.MeleeIsAlreadyGet)
            UIPopupTips.ShowLocalized("MeleeMode_8");
        else
            TeamManager.Instance.ReqGetMeleeTaskAward(() =>
            {
                if (!IsDestroyed)
                    ShowProgress();
            });
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        CallRepeating(ShowTime, 1, 1);
        When(Modes.OnModeChange, PassWeek);
    }

    /// <summary>The main screen shows how long it takes.</summary>
    static void Search()
    {
        DestroyInstance();
        UIHallSelectMode.CloseUI();
        CMatch.ReqPvpMatchMessage(PVPMODE.Melee);
    }

    /// <summary>Another week has another task.</summary>
    void PassWeek()
    {
        if (Modes.CheckModeIsOpen(PVPMODE.Melee) && CfgDataMgr.Instance.GetMeleeData(SelfPlayerInfo.WeekIdx) is { } week)
            Fill(week);
    }

    void Fill(MeleeData data)
    {
        _meleeData = data;
        var key = $"MeleeTaskRule_{data.Rule}_";
        (Title.Content, BackstoryText.Content) = (Localization.GetText(key + "Title"), Localization.GetText(key + "Backstory"));
        Bg.SetSpriteDynamic($"MeleePopup_{data.Rule}_2");
        List<string> rules = [];
        Localization.QueryTextByPrefix($"MeleeTaskRule_{data.Rule}", rules, ignoreEmpty: true, MostRules);
        Rules.Content = string.Join('\n', rules.Select(static (rule, index) => $"{index + 1}. {rule}"));
        if (data.Awards is [var award, ..] && GoodsData.Create(award.Id, award.Count) is { } goods)
        {
            AwardIcon.SetSpriteDynamic(goods.GetSpriteName(eSpriteSizeType.Null));
            AwardText.Content = $"{goods.Count:N0}";
        }
        ShowTime();
        ShowProgress();
    }

    void ShowProgress()
    {
        var needed = _meleeData!.Cond is { Para: [var first, ..] } ? Math.Max(1, (int)first) : 1;
        var reached = Math.Min(SelfPlayerInfo.MeleeProgress, needed);
        TaskDesText.Content = Localization.GetText(_meleeData.CondDesc, needed);
        ProgressText.Content = $"{reached}/{needed}";
        ProgressSlder.Value = (float)reached / needed;
        EffectObj.SetActive(reached > 0);
        EffectSlider[0].SetActive(reached == needed);
        EffectSlider[1].SetActive(reached < needed);
        GetAwardText.Content = Localization.GetText(SelfPlayerInfo.MeleeIsAlreadyGet ? "Common_AlreadyGet" : "Common_Get");
        GetAwardBtn.SetGray(reached < needed || SelfPlayerInfo.MeleeIsAlreadyGet);
    }

    void ShowTime()
    {
        if (_meleeData != null && !Modes.CheckModeIsOpen(PVPMODE.Melee))
            Close();
        else
            EndTimeText.Content = Localization.GetText("MeleeMode_6", Modes.GetTimeStr());
    }
}
