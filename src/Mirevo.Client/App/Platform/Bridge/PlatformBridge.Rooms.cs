using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Rooms of the voice service, and of programs that start the game for a team.</summary>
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

    /// <summary>Somebody begins to speak, or falls silent: "17|1", "17|0".</summary>
    void onVoiceHeard(string text)
    {
        if (text.Split('|') is [var member, var isSpeaking] && uint.TryParse(member, out var number))
            VoiceManager.Instance.NoteVoice(number, isSpeaking == "1");
    }

    /// <summary>Reads room and user. Returns false on the publishing platform, which has its own voice service.</summary>
    static bool TakesVoiceRoom(string paramStr, out string room, out string user)
    {
        (room, user) = ("", "");
        if (paramStr == "" || OrskParam.IsOrskChannel)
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
