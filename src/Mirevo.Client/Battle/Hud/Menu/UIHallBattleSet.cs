/*
 * Ties the switches of the battle settings page to GameSettings by a table of names, readers and
 * writers. OnTemplateWake finds and wires the switches, Show copies the stored values into them,
 * and a switch that changes calls its writer. The two options that the server keeps go through
 * Change: outside a match it stores and reports them at once, during a match it only asks the
 * player's controller. The match then answers with an event, and OnProcess stores the new value,
 * reports it and refreshes the page.
 */
namespace Mirevo.Client.Battle;

/// <summary>
/// Display and assistance options for matches. Two of them are stored on the server; a running match decides about these itself.
/// </summary>
[ResourceConfig(resKey)]
public class UIHallBattleSet : UISettingPage, IEventHandler<PlayerDataUpdateEvent>
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallBattleSet";
    const float TipTime = .5f;

    /// <summary>
    /// The name serves both as the link in the template and as the key in _switches, so it must
    /// match the template. Get and Set of a row must agree on what "on" means, as the inverted
    /// AutoSwitchScene row shows.
    /// </summary>
    static readonly (string Name, Func<bool> Get, Action<bool> Set)[] _options =
    [
        ("DpsPanelShowBtn", () => Settings.DpsOn, value => Settings.DpsOn = value),
        ("RaceShowBtn", () => Settings.ChessmanInfoOn, value => Settings.ChessmanInfoOn = value),
        ("StarBtn", () => Settings.StarOn, value => Settings.StarOn = value),
        ("ZoomScreenBtn", () => Settings.ZoomScreenOn, value => Settings.ZoomScreenOn = value),
        ("MoveChessPlayerBtn", () => Settings.MoveChessClickOn, value => Settings.MoveChessClickOn = value),
        ("BattleTipsBtn", () => Settings.BattleTipsOn, value => Settings.BattleTipsOn = value),
        ("RecommendBtn", () => Settings.RecommendClickOn, value => Settings.RecommendClickOn = value),
        ("GreenLineOpenBtn", () => Settings.GreenLineOpenOn, value => Settings.GreenLineOpenOn = value),
        ("SetSellPosBtn", () => Settings.SellPosOn, value => Settings.SellPosOn = value),
        ("AutoZoomInBtn", () => Settings.AutoScreenZoomIn, value => Settings.AutoScreenZoomIn = value),
        ("ScreenEffectBtn", () => Settings.ScreenEffectClickOn, value => Settings.ScreenEffectClickOn = value),
        ("ScreenShakeBtn", () => Settings.ScreenShakeClickOn, value => Settings.ScreenShakeClickOn = value),
        ("MatchScreenShakeBtn", () => Settings.MatchScreenShakeClickOn, value => Settings.MatchScreenShakeClickOn = value),
        ("AutoSwitchScene", () => !Settings.AutoSwitchScene, OnClickAutoSwitchScene),
        ("AutoBattleEquip", () => Settings.AutoBattleEquip, value => Settings.AutoBattleEquip = value),
        ("AutoBattlePosition", () => Settings.AutoBattlePosition, value => Settings.AutoBattlePosition = value),
        ("BattleAutoSendChessToBattleBtn", () => IsOn(BattleParamType.AutoSendChessToBattle),
            value => Change(BattleParamType.AutoSendChessToBattle, value)),
        ("BattleAutoAssembleChessBtn", () => IsOn(BattleParamType.AutoAssembleChess),
            value => Change(BattleParamType.AutoAssembleChess, value)),
    ];

    readonly Dictionary<string, SwitchButton> _switches = [];
    /// <summary>
    /// Kept out of the table because its callback needs the switches of this instance, while the
    /// table is static.
    /// </summary>
    [Authored] SwitchButton _autoBattleTrust;

    public override uint param => AttachTab.UIHallBattleSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallBattleSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallBattleSet;

    public override void OnTemplateWake()
    {
        var links = Get<UILink>()!;
        foreach (var (name, _, set) in _options)
            Wire(_switches[name] = links.Get<SwitchButton>(name), state => set(state == 1));
        Wire(_autoBattleTrust, OnClickAutoBattleTrust);
        // The page also opens outside a match, where there are no events to listen to. AtEnd ties
        // the subscription to the life of the page.
        if (BattleEventFilterMgr.HasInstance)
            AtEnd(BattleEventFilterMgr.Instance.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.HostPlayer));
    }

    /// <summary>Sends all options that are stored on the server.</summary>
    public static void ReportBattleSetting(Action? callback) =>
        Hall.Ask(new CSReqReportSetting { Settings = { Settings.BattleSettings } }, callback);

    /// <summary>The match plays by other options from now on.</summary>
    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        var player = eventData.PlayerPresenter;
        switch (eventData.DataType)
        {
            case PlayerDataUpdateEvent.Type.AutoSendChessToBattle:
                Keep(BattleParamType.AutoSendChessToBattle, player.auto_formation);
                break;
            case PlayerDataUpdateEvent.Type.AutoAssembleChess: Keep(BattleParamType.AutoAssembleChess, player.auto_upgrade); break;
            // Other player data has no switch here, so the refresh below is skipped.
            default: return;
        }
        // Must follow Keep. If the match turns an option on, Keep stores 1, Show sets the switch
        // to 1, and the callback reaches Change with true, which equals the stored value and ends
        // there. With the old value still stored, the refresh would send a new request.
        Show();
    }

    protected override void Show()
    {
        foreach (var (name, get, _) in _options)
            _switches[name].CurState = get() ? 1 : 0;
        _autoBattleTrust.CurState = Settings.AutoBattleTrust ? 1 : 0;
    }

    static bool IsOn(BattleParamType option) => Settings.GetBattleSetting(option) != 0;

    /// <summary>Showing the page also triggers this callback, with the value that is known.</summary>
    static void Change(BattleParamType option, bool value)
    {
        if (IsOn(option) == value)
            return;
        // A controller may be missing, or be a wrapper whose native pointer is 0; both count as no
        // running match. In the other branches nothing is stored yet, since the match has the last
        // word and OnProcess brings its result.
        if (BattleLogicHelper.HostController is not { swigCPtr: not 0 } own)
            Keep(option, value);
        else if (option == BattleParamType.AutoSendChessToBattle)
            own.req_AutoFormationOn(value);
        else
            own.req_SetAutoUpgrade(value);
    }

    static void Keep(BattleParamType option, bool value)
    {
        // An event that repeats the known value causes no further report to the server.
        if (IsOn(option) == value)
            return;
        Settings.SetBattleSetting(option, value ? 1u : 0);
        ReportBattleSetting(null);
    }

    /// <summary>The switch is inverted: on means that the view stays at the player's own board.</summary>
    static void OnClickAutoSwitchScene(bool stays)
    {
        // Because of the inversion, unequal values mean that nothing changes: stored false and
        // stays true already agree. Stored true and stays true differ in meaning, so the tip
        // appears and false is stored. Without this check a mere refresh of the page would show
        // the tip.
        if (Settings.AutoSwitchScene != stays)
            return;
        UIPopupTips.ShowLocalized("Battle_BattleConfig_WindowContent_1", TipTime);
        Settings.AutoSwitchScene = !stays;
    }

    /// <summary>Turning on auto play also turns on its two options.</summary>
    void OnClickAutoBattleTrust(int state)
    {
        Settings.AutoBattleTrust = state == 1;
        // Goes through the switches and not the settings, so that the display changes too and
        // their own callbacks store the values. Turning auto play off leaves both as they are.
        if (state == 1)
            _switches["AutoBattleEquip"].CurState = _switches["AutoBattlePosition"].CurState = 1;
    }
}
