using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>What another program wanted when it started the game.</summary>
public class CommonPlatformData
{
    /// <summary>Begins the address that leads back; empty when there is no way back.</summary>
    public string Scheme = "";

    /// <summary>The other program's own; only kept.</summary>
    public string Data = "";

    /// <summary>Null once the team is of no use any more.</summary>
    public PlatformRoomData? PlatformRoomData;

    /// <returns>Null when the team is no number.</returns>
    internal static CommonPlatformData? Read(JsonObject launch)
    {
        var team = 0u;
        if (launch["teamId"] is { } written && !uint.TryParse($"{written}", out team))
            return null;
        return new()
        {
            Scheme = $"{launch["scheme"]}",
            Data = $"{launch["data"]}",
            PlatformRoomData = new() { TeamId = team, Token = $"{launch["token"]}" },
        };
    }

    /// <summary>The way back, without the reason.</summary>
    internal string Address => $"{Scheme}{(Scheme == "" || Scheme.Contains("://") ? "" : "://")}?teamId={PlatformRoomData?.TeamId}";
}
