/*
 * Opens single windows with made-up content, so that each can be looked at without the rest of the
 * program running its usual course. Open looks a name up in the samples table and runs the action
 * found there. Where a window reads shared data, the action first fills managers such as
 * SelfPlayerInfo, ActivityManager or AudioManager, then calls the window's own opening method;
 * some go on to fill or click controls of the open window. Nothing here puts that shared data
 * back, so a sample opened later in the same process may meet what an earlier one left.
 */
using System.Numerics;

namespace Mirevo.Desktop;

/// <summary>
/// Sample data for windows that are shown on their own. Without a sample, a window shows its template. If there are several, ask for one
/// as "window-sample".
/// </summary>
static class WindowSamples
{
    /// <summary>
    /// Most keys are built with nameof, so renaming a window class renames its samples too; a
    /// suffix such as "-long" picks a variant. Case is ignored: "uipopuptips-LONG" finds the long
    /// tip. These are indexer assignments, so a repeated key, even one that differs only in case,
    /// silently replaces the earlier entry. Texts are read inside the actions, hence not before a
    /// sample is opened.
    /// </summary>
    static readonly Dictionary<string, Action> samples = new(StringComparer.OrdinalIgnoreCase)
    {
        [nameof(UIPopupTips)] = () => UIPopupTips.ShowLocalized("Common_TimeOut"),
        [nameof(UIPopupTips) + "-long"] = () => UIPopupTips.Show(LongText, bgtype: UIPopupTips.bgType.twolines),
        [nameof(UIPopupDialog)] = () => UIPopupDialog.Open2(null, Text("Exit_0"), null, null, null),
        [nameof(UIPopupDialog) + "-long"] = () => UIPopupDialog.Open1(Text("NetExp_0"), LongText + "\n\n" + LongText, null, null),
        [nameof(UIPopupButtonMenu)] = () =>
        {
            // Show returns the menu, and the buttons are added to it while it is already open.
            var menu = UIPopupButtonMenu.Show(new Vector3(-100, 150, 0));
            foreach (var key in (string[])["Common_Yes", "Common_No", "Prompt"]) menu.AddButton(Text(key), "ui_lt_juxing_1", null);
            menu.AddButton(Text("Common_Prompt"), "ui_lt_juxing_2", null);
        },
        [nameof(UIPopupRules)] = () => UIPopupRules.Show(Text("Common_Prompt"), false, null, LongText, LongText + "<a href=\"https://example.com\">" + Text("Common_TimeOut") + "</a>", Text("NetExp_0"), LongText + LongText),
        [nameof(UIPopupTipsExt)] = () => UIPopupTipsExt.ShowItem(Control(-300, 100), Text("Common_Prompt"), LongText),
        [nameof(UIPopupTipsExt) + "-left"] = () => UIPopupTipsExt.ShowItem(Control(400, -100), "", Text("NetExp_0"), eTipsPos.Left, isNeedShade: true),
        [nameof(UIPopupTimeCountBar)] = () => UIPopupTimeCountBar.Open(Text("NetExp_0"), 65, () => { }, () => { }),
        [nameof(UIPopupPlayVideo)] = () => PlayFilm(onlySkip: false),
        [nameof(UIPopupPlayVideo) + "-skip"] = () => PlayFilm(onlySkip: true),
        [nameof(UIPopupChangeLanguage)] = () => UIPopupChangeLanguage.Show(null),
        [nameof(UIPopupChangeRoleVoice)] = () =>
        {
            // The instance has to exist before the next line uses it to register the voice and
            // choose it.
            AudioManager.CreateInstance();
            AudioManager.Instance.UpdateRoleVoice(["en"], "en");
            UIPopupChangeRoleVoice.Show(null);
        },
        [nameof(UIPopupLoginNotice)] = () => UIPopupLoginNotice.Show([new CSDTNotice { Title = Text("Common_Prompt"), Content = LongText }], false, RESULT.Success),
        [nameof(UIPopupLoginNotice) + "-closed"] = () => UIPopupLoginNotice.Show([], true, RESULT.Fail),
        [nameof(UIPopupGrowthGuardian)] = UIPopupGrowthGuardian.Open,
        [nameof(UIPopupBirthday)] = () =>
        {
            // A fixed server time instead of the real clock, set before the window opens, so that
            // each run starts from the same moment.
            Util.SetSvrUtcTime(1_800_000_000);
            UIPopupBirthday.Show();
        },
        [nameof(UIPopupBootType)] = () => UIPopupBootType.OpenUI(),
        [nameof(UIPopupPhoneNumBind)] = UIPopupPhoneNumBind.OpenUI,
        [nameof(UIPopupPhoneNumBind) + "-change"] = () =>
        {
            // The only difference from the plain sample. The number stays in SelfPlayerInfo, so a
            // plain sample opened afterwards starts with it as well.
            SelfPlayerInfo.PhoneNumber = "13800001234";
            UIPopupPhoneNumBind.OpenUI();
        },
        [nameof(UIPopupAccountBind)] = () => UIPopupAccountBind.OpenUI(),
        [nameof(UIGoodsItem)] = () =>
        {
            var canvas = WindowShow.AddCanvas("canvas");
            // Seven cells, 130 apart and centred on 0: from -390 to 390.
            foreach (var (x, id, count) in new (int, uint, uint)[] { (-390, 1000, 880), (-260, 1001, 35), (-130, 1100, 1), (0, 3101, 2), (130, 12005, 1), (260, 10501, 1), (390, 3001, 12) })
            {
                var cell = UIBattleHelper.GetUIGoodsItem()!;
                // The cell's own placement is kept relative to the canvas; the next line then sets
                // where it is anchored.
                cell.Node.SetParent(canvas, keepWorld: false);
                cell.RectNode.AnchoredPosition = new Vector2(x, 0);
                cell.InitUI(GoodsData.Create(id, count), null, bDefCB: true);
                cell.SetShowName(true);
                // Each mark goes to a different cell, so that it can be seen by itself: grey at
                // 390, owned at 130, not owned at 260.
                if (id == 3001) cell.SetGray(true);
                cell.SetOwnTag(id == 12005);
                cell.SetUnOwnTag(id == 10501);
            }
        },
        [nameof(UIPopupChessTips)] = () =>
        {
            // The card is made from an empty resource, so the texts are written into the window by
            // hand below, which is possible only once it is open.
            UIPopupChessTips.OpenUI(Control(-300, 100), new ChessCardData(new ChessCardRes()), UIPopupChessTips.EPopupType.AutoPos, null, false, false, false);
            var link = UIPopupChessTips.Instance.Get<UILink>()!;
            // The names are those by which the window's UILink knows its text controls. The
            // exclamation mark checks nothing: a name that yields null ends in an exception here.
            foreach (var (name, key) in new[] { ("textTitle", "Common_Prompt"), ("textTitleComment", "NetExp_0"), ("textSkillName", "Common_Yes"), ("textCd", "Common_No") })
                link.Get<Text>(name)!.Content = Text(key);
            link.Get<Text>("textSm")!.Content = LongText;
        },
        [nameof(UIPopupFaceVideo)] = () =>
        {
            SelfPlayerInfo.PlayerInfo.Level = 100;
            // The notice must be in the list before the popup is shown. Its end is the largest
            // long, so no clock value lies beyond it. Each opening adds one more.
            NoticeManager.Instance.WebPopupNoticeList.Add(new CSDTNotice { PicUrl = "https://example.invalid/video/harbour", NoticeType = NOTICETYPE.Open, EndTime = long.MaxValue, SkipInterface = "-" });
            UIPopupFaceVideo.ShowPopup();
        },
        [nameof(UIPopupModeUnlock)] = () =>
        {
            ModeMgr.Instance.UnlockMode.Add(PVPMODE.Melee);
            UIPopupModeUnlock.ShowUI();
        },
        [nameof(UIHallMainPlayer)] = () =>
        {
            var player = SelfPlayerInfo.PlayerInfo;
            (player.UserId, player.UserName, player.Country, player.Province, player.headIconId) = ("100238471", "Marlow", "CN", 15, 12002);
            (player.Level, player.CurExp, player.MMR, player.TMMR) = (4, 60, 260, 1230);
            UIHallMainPlayer.ShowUI();
        },
        [nameof(UIHallModifyName)] = () =>
        {
            // A made-up login answer passes through the manager's own handler, ahead of the window
            // that opens next.
            ActivityManager.Instance.RspLogin(new CSRspBody { Login = new CSRspLogin { Extra = new() { SetNameCount = 5 } } });
            UIHallModifyName.OpenUI();
        },
        [nameof(UIHallCupInfo)] = UIHallCupInfo.OpneUI,
        [nameof(UISettings)] = () => ShowSettings(AttachTab.UIHallAudioSet),
        [nameof(UISettings) + "-battle"] = () => ShowSettings(AttachTab.UIHallBattleSet),
        [nameof(UISettings) + "-comments"] = () => ShowSettings(AttachTab.UIHallChatBulletSet),
        [nameof(UISettings) + "-picture"] = () => ShowSettings(AttachTab.UIHallPictureSet),
        [nameof(UISettings) + "-friends"] = () => ShowSettings(AttachTab.UIHallFrinedSet),
        [nameof(UIPopupCommunity)] = () =>
        {
            UIPopupCommunity.OpenUI();
            var window = UIPopupCommunity.Instance;
            foreach (var (icon, key) in new[] { ("icon_chat", "City_Community"), ("icon_news", "Common_Prompt"), ("icon_friends", "NetExp_0"), ("icon_star", "City_Community") })
            {
                // The window is opened first because both the button to copy and the row that
                // receives the copies belong to its instance.
                var button = window.SkipBtnObj.Copy(window.BtnParentRect);
                // Switched on explicitly, so the copy is active whatever the state of the button
                // it was made from.
                button.SetActive(true);
                button.Get<Image>().SetSpriteDynamic(icon);
                button.Child(0).Get<Text>()!.Content = Text(key);
            }
        },
        [nameof(UIPopupTimeDialog)] = () => UIPopupTimeDialog.Open(null, LongText + " {0}", Util.GetSvrUtcTime() + 3725, Text("Common_Ok"), null),
        [nameof(UICommonChoosePanel)] = () =>
        {
            // This panel is given its parent when it is created, so the canvas comes first, then
            // the instance, then OpenUI.
            var root = new RectNode("canvas");
            root.Add<Canvas>();
            UICommonChoosePanel.CreateInstance(root);
            UICommonChoosePanel.Instance.OpenUI(new object[] { new List<int> { -1, 4, 1 }, new List<int> { -1, 5, 4, 3, 2 } }, null);
        },
        [nameof(UIScreenLock)] = () => UIScreenLock.Add("sample", 0, bShow: true),
        [nameof(UIScreenLog)] = () =>
        {
            UIScreenLog.Log(LongText);
            UIScreenLog.Instance.OnClickShowHide();
        },
        [nameof(UIPopupDialog) + "-second"] = () => UIPopupDialog.OpenYesNo(null, Text("NetExp_0"), null, LongText),
        [nameof(UIIncrementalDialog)] = () => UIIncrementalDialog.ShowDialogOrder(1000),

        [nameof(UILoginBindHXPlayer)] = () =>
        {
            ActivityManager.Instance.RspLogin(new CSRspBody { Login = new CSRspLogin() });
            // Fetched after the login answer was handled and filled before the popup is shown. The
            // two players differ in IsHxPlayer, which the first leaves at false, so both kinds of
            // row appear.
            var activity = (CLoginBindHXPlayer)ActivityManager.Instance.GetFromATLoginBindHXPlayer(ActivityType.LoginBindHXPlayer)!;
            activity.listPlayer.Add(new HxPlayerInfo { Id = "100238471", Name = "Marlow", HeadPic = 12002, Level = 12, Money = 4200, Diamond = 35, PassportLevel = 7 });
            activity.listPlayer.Add(new HxPlayerInfo { Id = "100771205", Name = "Pim the Patient", HeadPic = 12005, Level = 31, Money = 18250, PassportLevel = 40, IsHxPlayer = true });
            UILoginBindHXPlayer.ShowPopup();
        },
        [nameof(RegionsView)] = () =>
        {
            Fsm.CreateSingleton<GameStateAttribute>();
            RegionsView.Show(["Lantern Bay", "Moss Harbour", "Emberhold", "Tidewater"]);
        },

        ["HostPlayers"] = Studio.ShowPlayers,
        ["HostQuestion"] = () => Then(Studio.ShowPlayers, "BtnRename"),
        ["HostQuestion-delete"] = () => Then(Studio.ShowPlayers, "BtnDelete"),
        ["HostHelp"] = Studio.ShowHelp,
        ["HostMachine"] = () => Then(Studio.ShowHelp, "MenuMachine"),
        ["HostCashier"] = Studio.ShowCashier,
    };

    /// <summary>
    /// Shared by both film samples, which differ only in onlySkip. Films are installed before the
    /// player asks for one.
    /// </summary>
    static void PlayFilm(bool onlySkip)
    {
        Films.Install();
        UIPopupPlayVideo.PlayVideo("harbour", onlySkip);
    }

    /// <summary>A control for tips to point at.</summary>
    static RectNode Control(float x, float y)
    {
        var root = new RectNode("canvas") { Layer = Layers.UI };
        root.Add<Canvas>();
        // One number fills both parts of the vector: 80 by 80. The canvas is new with each call,
        // and the control is returned, not its root.
        var control = new RectNode("control", root) { AnchoredPosition = new Vector2(x, y), SizeDelta = new Vector2(80) };
        control.Add<Image>().SetSpriteDynamic("icon_gift");
        return control;
    }

    /// <summary>
    /// Put together anew at each read, so it follows the texts as they are at that moment. Two of
    /// the three texts occur twice to gain length.
    /// </summary>
    static string LongText => string.Join(' ', Text("Common_TimeOut"), Text("NetExp_0"), Text("Common_NotYet"), Text("Common_TimeOut"), Text("NetExp_0"));

    /// <returns>False if there is no sample.</returns>
    public static bool Open(string name)
    {
        // False means that nothing was run. An exception from a sample is not caught and reaches
        // the caller.
        if (!samples.TryGetValue(name, out var open)) return false;
        open();
        return true;
    }

    /// <summary>
    /// All settings samples come through here and differ only in the page. The voices are
    /// registered before the window opens.
    /// </summary>
    static void ShowSettings(uint page)
    {
        AudioManager.CreateInstance();
        AudioManager.Instance.UpdateRoleVoice(["en", "cn"], "en");
        UISettings.ShowUI(page);
    }

    /// <summary>
    /// For windows that are reached through another one: the control can be clicked only after show
    /// has put it there.
    /// </summary>
    static void Then(Action show, string control)
    {
        show();
        Studio.Click(control);
    }

    static string Text(string key) => Localization.GetText(key);
}
