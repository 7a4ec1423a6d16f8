using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>What another program passed along when it started the game.</summary>
public class CommonPlatformData
{
    /// <summary>Scheme of the address that leads back to that program; empty if there is none.</summary>
    public string Scheme = "";

    /// <summary>Data of the other program, stored unchanged.</summary>
    public string Data = "";

    /// <summary>Null once the team no longer exists.</summary>
    public PlatformRoomData? PlatformRoomData;

    /// <returns>Null if the team isn't a number.</returns>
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

    /// <summary>The address that leads back, without an error code.</summary>
    internal string Address => $"{Scheme}{(Scheme == "" || Scheme.Contains("://") ? "" : "://")}?teamId={PlatformRoomData?.TeamId}";
}
