namespace Mirevo.Client.App;

/// <summary>Places to share to. The host uses the same names.</summary>
public enum PlatformType
{
    SinaWeibo = 1,
    HalvexWeibo = 2,
    /// <summary>The first messenger's social space.</summary>
    Corzo = 6,
    Facebook = 10,
    Twitter = 11,
    Instagram = 15,
    Chirra = 22,
    /// <summary>The second messenger's timeline.</summary>
    ChirraMoments = 23,
    Parlo = 24,
    Line = 42,
    WhatsApp = 43,
    /// <summary>The maker's community app, mainland edition.</summary>
    Vantor_CN = 65,
    Vantor_EN = 66,
    /// <summary>The picture, in the system's file manager.</summary>
    Folder = 101,
    /// <summary>A draft in the player's mail program.</summary>
    Mail = 102,
    /// <summary>The clipboard.</summary>
    Copy = 103,
}
