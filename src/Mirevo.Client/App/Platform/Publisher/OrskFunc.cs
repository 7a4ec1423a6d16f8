namespace Mirevo.Client.App;

/// <summary>A feature and the editions that have it.</summary>
public class OrskFunc
{
    public OrskFuncType funcType;
    /// <summary>The publishing platform's try-out servers.</summary>
    public bool switchOnAndroidPredist;
    public bool switchOnAndroidNormal;
    public bool switchOnIosPreview;
    /// <summary>The platform's secondary channels.</summary>
    public bool switchOnAndroidChild;
    /// <summary>Every build that is not the platform's.</summary>
    public bool switchOnAboard;
}
