namespace Mirevo.Client.Config;

/// <summary>Tables that the server sent in place of packaged ones.</summary>
public static class ServerDataConfigMgr
{
    /// <summary>Names the state of the tables to the server.</summary>
    [Pending]
    public static string ReadCfgVer() => "1";
}
