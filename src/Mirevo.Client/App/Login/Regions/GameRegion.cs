namespace Mirevo.Client.App;

/// <summary>A server region of the list that the login downloads.</summary>
public class GameRegion
{
    public string region = "";

    /// <summary>Addresses with ';' between them, each as host, colon, port.</summary>
    public string serverurl = "";

    /// <summary>Key of the shown name; also selects the login channels that the region offers.</summary>
    public string flag = "";

    /// <summary>To be pinged in place of the server.</summary>
    public string? ping;

    /// <summary>Names the notices that its players read.</summary>
    public string environment = "";

    /// <summary>The login screen shows the region's own terms.</summary>
    public bool TagShowService;

    public string svrArea => region switch
    {
        "international" => Localization.GetText("international"),
        "holvant" => "",
        _ => Localization.GetText(flag),
    };
}
