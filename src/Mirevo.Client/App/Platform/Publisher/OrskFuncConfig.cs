namespace Mirevo.Client.App;

/// <summary>Which features this edition has.</summary>
[AutoCreateSingleton]
[ResourceConfig("Config/global/OrskFuncConfig.bin", useBundle: false)]
public class OrskFuncConfig : ResMetaSingleton<OrskFuncConfig>
{
    public OrskFunc[] OrskFuncs = [];

    /// <summary>Whether any of the publishing platform's web pages is available.</summary>
    public static bool GetOrskWebIsOpen() => OrskParam.IsOrskChannel
        && (GetOrskFuncOpen(OrskFuncType.Orsk_NerrelVip) || GetOrskFuncOpen(OrskFuncType.Orsk_MicroWeb)
            || (OrskParam.IsParloOrCRChannel && GetOrskFuncOpen(OrskFuncType.Orsk_SafetyCredit))
            || GetOrskFuncOpen(OrskFuncType.Orsk_ParloGiftCenter) || GetOrskFuncOpen(OrskFuncType.Orsk_ParloGroup));

    /// <summary>Guests have none of these features in the lobby or in battles. A feature without a row is closed.</summary>
    public static bool GetOrskFuncOpen(OrskFuncType funcType)
    {
        if ((OnlineState.InLobby || OnlineState.InMatch) && (CHANELTYPE)OrskParam.CurrentType is CHANELTYPE.Guest or CHANELTYPE.GuestIos)
            return false;
        if (Array.Find(Instance.OrskFuncs, row => row.funcType == funcType) is not { } row)
            return false;
        if (!OrskParam.IsOrskChannel)
            return row.switchOnAboard;
        if (AppUtil.GetRegionsFileName()?.Contains("orsk_p1") == true)
            return row.switchOnAndroidPredist;
        return GlobalConfig.Instance.IsHalvexExChannel() ? row.switchOnAndroidChild : row.switchOnAndroidNormal;
    }
}
