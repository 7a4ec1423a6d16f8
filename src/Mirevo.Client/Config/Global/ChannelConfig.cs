namespace Mirevo.Client.Config;

/// <summary>Settings that differ between editions of the game.</summary>
public class ChannelConfig
{
    public string ChannelId = "";
    /// <summary>The edition to download if there is no package for this one.</summary>
    public string FallbackChannelId = "";
    /// <summary>Address of the QR code on shared pictures; empty for no code.</summary>
    public string QrCodeUrl = "";
    public string QrCodeUrl2 = "";
    public bool PayOpen = true;
    /// <summary>Donuts can be spent.</summary>
    public bool OpenDonuts = true;
    public bool EnableContact;
    public string RatingUrl = "";
    /// <summary>Separated by commas; if empty, the host decides.</summary>
    public string SupportLanguages = "";
    public bool TagSupportCreator;
    /// <summary>Languages available for hero voices; empty for all.</summary>
    public string SupportVoices = "";
    /// <summary>Key of the text about the player's code.</summary>
    public string URLCodeKey = "";
    public bool OpenLoadingMode;
    public List<ChannelFollowConfig> FollowCfgs = [];
    /// <summary>Downloads tutorial videos.</summary>
    public bool SupportVideo;
    public CountryProvinceShowType CntPvcShowType;
    public string DefaultCountry = "CN";
    public bool TagShowHealthTips = true;
    /// <summary>Some art is replaced in this region.</summary>
    public bool TagResSwitch;
    /// <summary>Where shared pictures are uploaded; empty for the usual place.</summary>
    public string AliYunUrl = "";
    public bool IsShowReviewBanner;
    /// <summary>Folder of the edition's own tables, ending with a slash.</summary>
    public string ResBinVirPath = "";
    /// <summary>Suffix of the region's own sprites.</summary>
    public string ResSuffix = "";
    /// <summary>New players are asked whether they want the tutorial.</summary>
    public bool FirstGuide;

    /// <summary>Null if the edition has no such page.</summary>
    public string? GetFollowUrl(FollowType type) => FollowCfgs.Find(follow => follow.FollowType == type)?.Url;
}
