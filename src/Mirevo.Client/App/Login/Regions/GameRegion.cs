namespace Mirevo.Client.App;

/// <summary>One server region of the downloaded list.</summary>
public class GameRegion
{
    public string region = "";

    /// <summary>Addresses with ';' between them, each as host, colon, port.</summary>
    public string serverurl = "";

    /// <summary>Key of the shown name; also selects the login channels that the region offers.</summary>
    public string flag = "";

    /// <summary>Address to ping instead of the server's.</summary>
    public string? ping;

    /// <summary>Which set of notices its players get.</summary>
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
