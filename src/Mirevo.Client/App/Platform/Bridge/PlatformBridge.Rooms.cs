using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Rooms of the voice service, and of programs that start the game for a team.</summary>
public partial class PlatformBridge
{
    /// <summary>Room and user of the voice service.</summary>
    public readonly Signal<string, string> VoiceRoomEntered = new(), VoiceRoomLeft = new();

    /// <summary>The number of somebody who begins to speak (true) or falls silent.</summary>
    public readonly Signal<uint, bool> VoiceHeard = new();

    void JoinRoomCompleteHandler(string paramStr)
    {
        if (TakesVoiceRoom(paramStr, out var room, out var user))
            VoiceRoomEntered.Invoke(room, user);
    }

    void QuitRoomCompleteHandler(string paramStr)
    {
        if (TakesVoiceRoom(paramStr, out var room, out var user))
            VoiceRoomLeft.Invoke(room, user);
    }

    /// <summary>Somebody begins to speak, or falls silent: "17|1", "17|0".</summary>
    void onVoiceHeard(string text)
    {
        if (text.Split('|') is [var member, var isSpeaking] && uint.TryParse(member, out var number))
            VoiceHeard.Invoke(number, isSpeaking == "1");
    }

    /// <summary>Reads room and user.</summary>
    static bool TakesVoiceRoom(string paramStr, out string room, out string user)
    {
        (room, user) = ("", "");
        if (paramStr == "")
            return false;
        if (paramStr.Split('|') is not [var name, var info, ..])
            throw new FormatException($"'{paramStr}' should be a room and a user, separated by '|'.");
        (room, user) = (name, info);
        return true;
    }

    /// <param name="param">Written like the query of an address. Keys must be unique.</param>
    void OnReceivePlatformRoomData(string param)
    {
        if (param == "")
            return;
        var data = new JsonObject();
        foreach (var pair in param.Split('&'))
            if (pair.Split('=') is [var key, var value])
                data.Add(key, value);
        CommonPlatformManager.Instance.SetPlatformData(data.ToJsonString());
    }
}
