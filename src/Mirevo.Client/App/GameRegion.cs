namespace Mirevo.Client.App;

/// <summary>A server region of the list that the login downloads.</summary>
public class GameRegion
{
    public string region = "";
    /// <summary>Addresses with ';' between them, each as host, colon, port.</summary>
    public string serverurl = "";
    /// <summary>To be pinged in place of the server.</summary>
    public string? ping;
    /// <summary>Selects the login channels that the region offers.</summary>
    public string flag = "";
}
