/*
 * Reads the login backgrounds from a file outside the bundles, with an empty set in place of null.
 */
namespace Mirevo.Client.App;

/// <summary>Pictures behind the login screen.</summary>
[AutoCreateSingleton]
[ResourceConfig("Config/global/LoginBgConfig.bin", useBundle: false)]
public class LoginBgConfig : ResMetaSingleton<LoginBgConfig>
{
    public LoginBackgroundCfg LoginBgCG = new();

    public LoginBackgroundCfg GetLoginBgCfg => LoginBgCG ?? new();
}
