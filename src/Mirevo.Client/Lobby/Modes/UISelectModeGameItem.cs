/*
 * Runs a mode card in the mode window: it shows one mode, says whether it is locked, and makes it
 * the player's mode or the mode of a room. SetModeItem comes first; it works out which mode is
 * chosen and which one to show, and Show draws it. With two modes a menu calls Show again, so
 * _mode is the mode on view while _chosen stays as SetModeItem found it. OnClickMode asks
 * RefusalOf for a reason against _mode; without one it writes the mode to the room's settings, or
 * sets it for the player or the team. A context with SettingData means that a room is being set
 * up.
 */
using System.Reflection;
using Google.Protobuf.Reflection;

namespace Mirevo.Client.Lobby;

/// <summary>A card with one mode, or with a small menu of two.</summary>
public class UISelectModeGameItem : UILink
{
    /// <summary>Names of the publisher's pages, which have only one language.</summary>
    const string BeginnersGuide = "新手指引", WinnersGuide = "连胜指南";

    public Text TxtModeName, DesText, TxtLockTips, LockLvTxt, TxtRuleModeName, TxtRuleModeDes, TxtUrlTips;
    public Image Bg, ImgRank;
    public Node LockObj, SelectionIcon, ImgSelectArrow, ImgRedPoint, BtnTips, BtnUrlTips, PnlCountent1, PnlCountent2,
        UnlockModeEffect;
    public UICommonMenu2 UICommonMenu;

    SelectModeContext _context = new();
    List<PVPMODE> _modes = [];
    PVPMODE _mode = PVPMODE.ModeMaxNum;

    /// <summary>The mode that is chosen now, if it is on this card.</summary>
    PVPMODE? _chosen;

    public bool IsChosen => _chosen != null;

    static ModeMgr Modes => ModeMgr.Instance;

    bool IsForBeginners => _mode is PVPMODE.NewPlayer or PVPMODE.NewPlayerGuide;

    bool IsForRoom => _context.SettingData != null;

    public void SetModeItem(List<PVPMODE> modes, SelectModeContext context)
    {
        (_modes, _context) = (modes, context);
        // The list needs at least one mode, because an entry is always picked from it below.
        var current = IsForRoom ? Mode(_context.SettingData!.SubMode) : Modes.CurrentMode;
        _chosen = modes.Contains(current)
            && (IsForRoom ? !WorkshopUtility.CheckTeamOPSettingIsWorkshop(_context.SettingData) : Modes.CurrentPvpType == ePvpType.GameBase)
            ? current : null;
        // FindIndex gives -1 if none of the modes is newly unlocked. The effect is for the whole
        // card, even if the new mode isn't the one on view.
        var news = modes.FindIndex(Modes.ModeViewUnlockMode.Contains);
        UnlockModeEffect.SetActive(news >= 0);
        // The order is the chosen mode, then the first new one, then the first unlocked one. With
        // two locked modes, none of them new, FindIndex gives -1 and Max turns it into 0, so the
        // first mode is shown.
        _mode = _chosen ?? modes[Math.Max(0, news >= 0 ? news : modes.FindIndex(mode => Modes.GetModeUnLock(mode, false)))];

        UICommonMenu.Node.SetActive(modes.Count > 1);
        if (modes.Count > 1)
            UICommonMenu.CreateMenu(
                [.. modes.Select(mode => Contex.Creat((uint)mode, Localization.GetText($"Mode_Class_{(int)mode}"), HasRedPoint(mode)))],
                (uint)_mode, entry => Show((PVPMODE)entry.id));
        Show(_mode);
    }

    public bool IsContainsMode(PVPMODE mode) => _modes.Contains(mode);

    /// <summary>
    /// A room's SubMode is either the number of a mode or, from FirstMeleeRule upwards, a melee
    /// rule. All those rules count as the one mode Melee.
    /// </summary>
    static PVPMODE Mode(uint subMode) => subMode < BattleCreateInfo.FirstMeleeRule ? (PVPMODE)subMode : PVPMODE.Melee;

    internal static string PictureOf(PVPMODE mode) => mode switch
    {
        PVPMODE.Mirevo => "ui_mode_casual_bg",
        PVPMODE.TeamBattle or PVPMODE.TeamBattleRank => "mode_team",
        PVPMODE.NewPlayer => "ui_mode_novice_bg",
        PVPMODE.CombatTraining => "ui_mode_turbo_bg",
        PVPMODE.NewPlayerGuide => "ui_mode_tutorials_bg",
        _ => "ui_mode_rank_bg",
    };

    void Show(PVPMODE mode)
    {
        _mode = mode;
        Bg.SetSpriteDynamic(PictureOf(mode));
        ImgRank.Node.SetActive(Modes.CheckModeChangeMMR(mode));
        ImgRank.SetSpriteDynamic(mode == PVPMODE.TeamBattleRank ? "mode_rank_duo_ico" : "mode_rank_solo_ico");
        ImgRedPoint.SetActive(HasRedPoint(mode));
        SelectionIcon.SetActive(_chosen == mode); // looking at the card's other mode doesn't choose it
        ImgSelectArrow.SetActive(_chosen != null);
        // ShowLock reads _mode, so it has to come after the assignment above.
        ShowLock();

        var name = Localization.GetText($"Mode_Type_{(int)mode}");
        (TxtModeName.Content, TxtRuleModeName.Content) = (name, name);
        DesText.Content = DescriptionOf(mode);
        var rules = ModeMgr.RulesOf(mode);
        TxtRuleModeDes.Content = rules;
        BtnTips.SetActive(rules != "");
        BtnUrlTips.SetActive(OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_MicroWeb));
        TxtUrlTips.Content = IsForBeginners ? BeginnersGuide : WinnersGuide;
    }

    /// <summary>Its text is named like "TEAM_BATTLE".</summary>
    internal static string DescriptionOf(PVPMODE mode) =>
        Localization.GetText("ModeSelect_" + typeof(PVPMODE).GetField($"{mode}")?.GetCustomAttribute<OriginalNameAttribute>()?.Name);

    void ShowLock()
    {
        // Only the last branch clears this. A missing level is named before a closed time window,
        // so LockLvTxt holds either the level needed or the remaining time with its unit.
        var isLocked = true;
        if (!Modes.CheckModeLvUnlock(_mode, out var level))
            (TxtLockTips.Content, LockLvTxt.Content) = (Localization.GetText("ModeSelect_Lock"), $"{level}");
        else if (!Modes.CheckModeIsOpen(_mode))
            (TxtLockTips.Content, LockLvTxt.Content) =
                (Localization.GetText("ModeSelect_TimeLock"), $"{Modes.GetTimeStr(false, out var unit)} {unit}");
        else
            isLocked = false;
        LockObj.SetActive(isLocked);
    }

    bool HasRedPoint(PVPMODE mode) => !IsForRoom && Modes.IsShowModeRedByType(mode);

    /// <summary>Shows the rules on the back, or the front again.</summary>
    public void Turn()
    {
        // The visible panel is itself the record of which side is up, so a second call turns the
        // card back.
        var isFront = PnlCountent1.ActiveSelf;
        PnlCountent1.SetActive(!isFront);
        PnlCountent2.SetActive(isFront);
    }

    /// <summary>Opens the publisher's page about the mode.</summary>
    public void OpenGuide()
    {
        var (page, config) = (IsForBeginners ? "MicroWebNewcomer" : "MicroWebWinningStreak", GlobalConfig.Instance);
        AppUtil.OpenSlugUrl(OrskUrl.Instance.Website(config.GetWebsite(page, "tab", ""), config.GetWebsite(page, "Adtag", "")));
        OrskUrl.Instance.WebsiteRedPoint();
    }

    /// <summary>What can't be read yet isn't chosen.</summary>
    public void OnClickMode()
    {
        if (Node.GetAbove<UISelectModeGame>() is { } page && page.Reveal(RectNode))
            return;
        // Trying the mode is enough to end the effect, even if it is refused below.
        UnlockModeEffect.SetActive(false);
        if (RefusalOf(_mode) is { } reason)
        {
            UIPopupTips.Show(reason, negativeFeedbackAudio: true);
            return;
        }
        // SettingData is the context's own object, so these writes are seen by whoever else holds
        // it. Nothing is asked of the server here.
        if (_context.SettingData is { } room)
        {
            room.Workshop = null;
            room.SubMode = (uint)_mode;
            HallBaseCreateRoomSetState.Remember(room);
        }
        else
        {
            Modes.SetRedByType(_mode);
            // Clicking the mode that is already set only closes the window. After a custom,
            // tournament or workshop match the same mode still has to be set again, because the
            // kind of match differs.
            if (_mode != Modes.CurrentMode || Modes.CurrentPvpType != ePvpType.GameBase)
            {
                // Only the captain gets here with a team, since RefusalOf turns the other members
                // away. The mode is set in the callback of the request, not at once.
                if (TeamManager.Instance.HasTeam)
                {
                    TeamManager.Instance.ReqTeamCaptainSetMode(_mode, () => Modes.SetCurrentMode(_mode));
                    return; // the news for the whole team closes the window
                }
                Modes.SetCurrentMode(_mode);
                Modes.PlayerSetPvpType(ePvpType.GameBase);
            }
        }
        UIHallSelectMode.CloseUI();
    }

    /// <summary>Why the mode can't be chosen; null if it can.</summary>
    string? RefusalOf(PVPMODE mode)
    {
        // The first check that fails gives the reason, so the order decides what the player reads.
        var (team, row) = (TeamManager.Instance, CfgDataMgr.Instance.GetModeDataCfgInfo(mode));
        if (!IsForRoom && team.HasTeam && !team.IsCaptain(SelfPlayerInfo.UserId))
            return Localization.GetText("Mode_Tips_1");
        // This has to come before the checks below, which read the row.
        if (row == null)
            return Localization.GetText("Mode_Tips_5");
        // The whole party must fit into one team. Three members and a TeamPlayerNum of 2 give
        // Mode_Tips_12 with the 2; a TeamPlayerNum of 1 gives Mode_Tips_13.
        if (team.HasTeam && !team.IsRoom && !IsForRoom && row.TeamPlayerNum < team.MemberIds.Count)
            return row.TeamPlayerNum <= 1 ? Localization.GetText("Mode_Tips_13") : Localization.GetText("Mode_Tips_12", row.TeamPlayerNum);
        if (!Modes.CheckModeLvUnlock(mode, out var level))
            return Localization.GetText("Mode_Tips_6_short", level);
        if (row.ChangeMmr && !SelfPlayerInfo.PlayerInfo.InSeason)
            return Localization.GetText("Mode_Tips_3", Localization.GetText($"Mode_Type_{(int)mode}"));
        // ShowLock has set this for the mode on view, so the check fits only if that mode is the
        // one passed in. The level is tested above, which leaves the mode that isn't open now.
        if (LockObj.ActiveSelf)
            return Localization.GetText("Mode_Tips_5");
        if (!IsForRoom)
            return null;
        if (!row.ApplyCustomMode)
            return Localization.GetText("Create_Room_Tips_Content_16");
        // If the mode changes the MMR, the room may hold only one team, otherwise all players of a
        // match.
        var limit = row.ChangeMmr ? row.TeamPlayerNum : row.PlayerNum;
        if (team.RealPlayerCnt > limit) // the captain can still change the mode again
            UIPopupTips.Show(Localization.GetText("Create_Room_Tips_Content_20", limit));
        return null;
    }
}
