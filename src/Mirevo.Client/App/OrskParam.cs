namespace Mirevo.Client.App;

/// <summary>The builds of the publishing platform.</summary>
public static class OrskParam
{
    public static bool IsOrskChannel => AppUtil.GetBuildChannelId() == "orsk";
}
