namespace Mirevo.Client.Config;

/// <summary>What one edition of the game does otherwise than the others.</summary>
public class ChannelConfig
{
    public string ChannelId = "";
    /// <summary>Whose program is downloaded when there is none for this edition.</summary>
    public string FallbackChannelId = "";
    /// <summary>Printed on shared pictures; empty prints none.</summary>
    public string QrCodeUrl = "";
    public string QrCodeUrl2 = "";
    public bool PayOpen = true;
    /// <summary>Donuts can be spent.</summary>
    public bool OpenDonuts = true;
    public bool EnableContact;
    public string RatingUrl = "";
    /// <summary>With commas between them; empty leaves it to the host.</summary>
    public string SupportLanguages = "";
    public bool TagSupportCreator;
    /// <summary>Voices of the heroes that may be chosen; empty for all.</summary>
    public string SupportVoices = "";
    /// <summary>Key of the text about the player's code.</summary>
    public string URLCodeKey = "";
    public bool OpenLoadingMode;
    public List<ChannelFollowConfig> FollowCfgs = [];
    /// <summary>Teaching videos are fetched.</summary>
    public bool SupportVideo;
    public CountryProvinceShowType CntPvcShowType;
    public string DefaultCountry = "CN";
    public bool TagShowHealthTips = true;
    /// <summary>Some art is replaced in this region.</summary>
    public bool TagResSwitch;
    /// <summary>Where shared pictures are uploaded; empty for the usual place.</summary>
    public string AliYunUrl = "";
    public bool IsShowReviewBanner;
    /// <summary>Folder of tables of its own, with a slash at the end.</summary>
    public string ResBinVirPath = "";
    /// <summary>What the names of the region's own sprites end with.</summary>
    public string ResSuffix = "";
    /// <summary>New players are asked whether they want the tutorial.</summary>
    public bool FirstGuide;

    /// <summary>Null when the edition has no such page.</summary>
    public string? GetFollowUrl(FollowType type) => FollowCfgs.Find(follow => follow.FollowType == type)?.Url;
}
