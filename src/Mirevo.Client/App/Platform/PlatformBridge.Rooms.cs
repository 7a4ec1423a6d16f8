using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Rooms outside the game: of the voice service, and of programs that start the game for a team.</summary>
public partial class PlatformBridge
{
    const int VoiceJoined = 1, VoiceLeft = 6;

    void JoinRoomCompleteHandler(string paramStr)
    {
        if (TakesVoiceRoom(paramStr, out var room, out var user))
            VoiceManager.Instance.JoinRoomCompleteHandler(VoiceJoined, room, 0, user);
    }

    void QuitRoomCompleteHandler(string paramStr)
    {
        if (TakesVoiceRoom(paramStr, out var room, out var user))
            VoiceManager.Instance.QuitRoomCompleteHandler(VoiceLeft, room, 0, user);
    }

    /// <summary>The publishing platform has a voice service of its own.</summary>
    static bool TakesVoiceRoom(string paramStr, out string room, out string user)
    {
        (room, user) = ("", "");
        if (paramStr == "" || OrskParam.IsOrskChannel)
            return false;
        if (paramStr.Split('|') is not [var name, var info, ..])
            throw new FormatException($"'{paramStr}' is no room and user with a bar between them.");
        (room, user) = (name, info);
        return true;
    }

    /// <param name="param">As in the query of an address. A key that comes twice spoils all of it.</param>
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
