namespace Mirevo.Client.App;

/// <summary>Features that the server or the edition has closed.</summary>
public partial class SelfPlayerInfo
{
    const string AgeMarkKey = "__Show12plus__";

    static readonly List<SWITCHTYPE> _funcSwitchSys = [], _funcSwitchSelf = [];

    /// <summary>Those of both lists.</summary>
    static readonly HashSet<SWITCHTYPE> _funcCloseSets = [];

    static ChannelFunctionData? _functionSwitch;

    /// <summary>Whether the account must be linked to a phone number.</summary>
    public static BINDSWITCHTYPE BindSwitchType { get; private set; }

    /// <summary>The edition's rules; null before a login.</summary>
    public static ChannelFunctionData? FunctionSwitch
    {
        get => _functionSwitch;
        set
        {
            _functionSwitch = value;
            if (value == null)
                return;
            Prefs.SetInt(AgeMarkKey, value.ForbiddenLogo ? 1 : 0); // the next start needs it before the login
            Prefs.Save();
        }
    }

    /// <param name="bShowTips">Shows a message if the feature is closed.</param>
    /// <param name="tips">Replaces the usual message.</param>
    public static bool CheckFunctionOpen(SWITCHTYPE tp, bool bShowTips = true, string? tips = null, object[]? args = null)
    {
        if (!_funcCloseSets.Contains(tp))
            return true;
        if (bShowTips)
            UIPopupTips.Show(string.IsNullOrEmpty(tips) ? Localization.GetText("Common_FuncLimit") : tips);
        return false;
    }

    public static bool CheckFuncState(eFunctionSwitchType ftp) => ftp switch
    {
        eFunctionSwitchType.Show12plus => _functionSwitch?.ForbiddenLogo ?? Prefs.GetInt(AgeMarkKey) == 1,
        eFunctionSwitchType.AgeLimit => _functionSwitch is { AgeJudge: true },
        eFunctionSwitchType.Info => _functionSwitch is { InformationInput: true },
        eFunctionSwitchType.GameRoundLimit => _functionSwitch is { GameRestrict: true },
        _ => false,
    };

    public static void UpdateFunctionSwitch()
    {
        _funcCloseSets.Clear();
        _funcCloseSets.UnionWith(_funcSwitchSys);
        _funcCloseSets.UnionWith(_funcSwitchSelf);
    }

    static void TakeSwitches(CSRspLogin rsp)
    {
        FunctionSwitch = rsp.ChannelFunction;
        Replace(_funcSwitchSelf, rsp.SwitchPlayerSet);
        Replace(_funcSwitchSys, rsp.SwitchSystemSet);
        ShareRewardStates.Clear();
        foreach (var (type, state) in rsp.Extra.ShareReward)
            ShareRewardStates[type] = state == "1";
    }

    static void Replace(List<SWITCHTYPE> list, IEnumerable<SWITCHTYPE> closed)
    {
        list.Clear();
        list.AddRange(closed);
        UpdateFunctionSwitch();
    }

    [CsTcpMsgCallback(CSMsgID.NtfSwitchSysSet)]
    void NtfFuncitonSwitchSys(CSNtfSwitchSet set) => Replace(_funcSwitchSys, set.SwitchTypeList);

    [CsTcpMsgCallback(CSMsgID.NtfSwitchPlayerSet)]
    void NtfFunctionSwitchSelf(CSNtfSwitchSet set) => Replace(_funcSwitchSelf, set.SwitchTypeList);

    [CsTcpMsgCallback(CSMsgID.NtfBindPhoneNumberSwitch)]
    void NtfBindPhoneNumberSwitch(CSNtfBindPhoneNumberSwitch set) => BindSwitchType = set.BindSwitchType;
}
