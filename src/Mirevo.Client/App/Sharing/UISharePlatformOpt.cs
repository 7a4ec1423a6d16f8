namespace Mirevo.Client.App;

/// <summary>One button for each place to share to.</summary>
public class UISharePlatformOpt : UILink
{
    /// <summary>By the names in the template.</summary>
    static readonly (string Name, PlatformType Platform)[] _places =
    [
        ("Facebook", PlatformType.Facebook), ("Twitter", PlatformType.Twitter), ("Parlo", PlatformType.Parlo),
        ("Corzo", PlatformType.Corzo), ("Chirra", PlatformType.Chirra), ("ChirraMoments", PlatformType.ChirraMoments),
        ("Sina", PlatformType.SinaWeibo), ("Ins", PlatformType.Instagram), ("WhatsApp", PlatformType.WhatsApp),
        ("Vantor_CN", PlatformType.Vantor_CN), ("Vantor_EN", PlatformType.Vantor_EN), ("Folder", PlatformType.Folder),
        ("Mail", PlatformType.Mail), ("Copy", PlatformType.Copy),
    ];

    Action<PlatformType>? _callback;

    public override void Initialize()
    {
        foreach (var (name, platform) in _places)
            if (Get("btn" + name) != null)
                AddClickEvent("btn" + name, () => OnClickPlatform(platform));
    }

    /// <param name="pts">Null leaves the buttons as they are.</param>
    public void InitUI(List<PlatformType>? pts, Action<PlatformType>? clickCb)
    {
        _callback = clickCb;
        if (pts == null)
            return;
        foreach (var (name, platform) in _places)
            Get(name)?.SetActive(pts.Contains(platform));
    }

    public void OnClickPlatform(PlatformType tp)
    {
        if (SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.ShareFinght) && SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SharePlaterInfo))
            _callback?.Invoke(tp);
    }
}
