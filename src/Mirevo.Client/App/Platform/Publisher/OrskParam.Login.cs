namespace Mirevo.Client.App;

/// <summary>Values of the platform's login; empty if missing.</summary>
public static partial class OrskParam
{
    public static string OpenId => Login("openid");

    public static string AppId => Login("platform_appid");

    public static string AccessToken => (CHANELTYPE)CurrentType switch
    {
        CHANELTYPE.Parlo => Login("openkey"),
        CHANELTYPE.Cr => Login("accessToken"),
        _ => "",
    };

    public static string PayToken => Login("pay_token");

    public static string PfKey => Login("pfkey");

    /// <summary>The login channel in the numbers of the platform's pages.</summary>
    public static string Ch => (CHANELTYPE)CurrentType switch
    {
        CHANELTYPE.Parlo => "1",
        CHANELTYPE.Cr => "2",
        _ => "0",
    };

    public static int Area { get => AreaId; set => AreaId = value; }

    static string Login(string key) => PlatformBridge.Instance.AuthInfoDict.GetValueOrDefault(key, "");
}
