namespace Mirevo.Client.App;

/// <summary>Checks that the needed app is installed and the permission granted.</summary>
public partial class ShareMgr
{
    const string Granted = "result2", Refused = "result1";

    /// <summary>Shows a message if the messenger of a login channel isn't installed.</summary>
    public bool CheckAppInstall(CHANELTYPE type) => type switch
    {
        CHANELTYPE.Parlo => IsInstalled(2, "Share_No_Parlo"),
        CHANELTYPE.Cr => IsInstalled(1, "Share_No_Chirra"),
        _ => true,
    };

    /// <returns>True if granted. Otherwise the player is asked, and <paramref name="_callback"/> gets "true" or another answer.</returns>
    public bool CheckPermission(string permission, Action<string> _callback)
    {
        var (host, key) = (PlatformBridge.Instance, "Permission:" + permission);
        host.CallBackPermission = _callback;
        switch (host.HavePermission(permission))
        {
            case Granted:
                return true;
            case Refused when Prefs.GetInt(key) != 0:
                GoToSetPermission(); // the system only asks once
                return false;
            case Refused:
                Prefs.SetInt(key, 1);
                break;
        }
        host.RequestPermissions(permission);
        return false;
    }

    public void GoToSetPermission()
    {
        var text = GlobalConfig.Instance.GetChannelConfig().ChannelId is "vietnam" or "vietnam_lite"
            ? "SavePic_Tips_Failed_Pelno" : "SavePic_Tips_Failed";
        UIPopupDialog.OpenYesNo(Localization.GetText("Common_Prompt"), Localization.GetText(text), button =>
        {
            if (button == ButtonType.Yes)
                PlatformBridge.Instance.SetPermission();
            else
                UIPopupTips.ShowLocalized("Share_Tips_Unauthorized");
        });
    }

    static bool IsInstalled(int app, string tip)
    {
        var isThere = PlatformBridge.Instance.GetPlatformIsInstalled(app);
        if (!isThere)
            UIPopupTips.ShowLocalized(tip);
        return isThere;
    }
}
