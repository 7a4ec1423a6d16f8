using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>The launch by another program, for a team that the player is to join, and the way back to that program.</summary>
[AutoCreateSingleton]
public class CommonPlatformManager : Singleton<CommonPlatformManager>
{
    const string DialogType = "platform";
    const int Unreadable = 1, Left = 1000;

    /// <summary>The last launch was replaced, or forgotten because the new one can't be read.</summary>
    public static readonly Signal Launched = new();

    Routine? _goBackRoutine;

    /// <summary>Base address of the platform's services, ending in '/'. This and the next two are empty until the version check.</summary>
    public static string PlatUrl { get; set; } = "";

    /// <summary>The game's id on the platform.</summary>
    public static string AppId { get; set; } = "";

    /// <summary>Signs requests. Only kept in memory.</summary>
    public static string PlatAppSecret { get; set; } = "";

    /// <summary>Null if the player started the game normally.</summary>
    public CommonPlatformData? Data { get; private set; }

    public PlatformRoomData? RoomData => Data?.PlatformRoomData;

    /// <summary>The address that leads back, without <see cref="ErrorCode"/>.</summary>
    public string TempPlatformScheme { get; private set; } = "";

    /// <summary>Tells the other program why the player returns. Kept when a new launch arrives.</summary>
    public int ErrorCode { get; private set; }

    public bool IsCommonPlatformCreate => Data != null;

    /// <summary>The launch names a room.</summary>
    public bool IsCommonPlatformRoomVaild => RoomData != null;

    /// <summary>The launch asked for a room, and the player has no team.</summary>
    public bool IsReachJoinCond => Data != null && OnlineState.Team is not { HasTeam: true };

    /// <summary>Replaces the last launch with a new one. Ignored during a battle.</summary>
    /// <param name="json">An object with "teamId", "token", "scheme" and "data".</param>
    public void SetPlatformData(string json)
    {
        if (OnlineState.InMatch || ReadObject(json) is not { Count: > 0 } launch)
            return;
        var next = CommonPlatformData.Read(launch);
        if (next == null && Data != null)
            ErrorCode = Unreadable;
        Stay();
        Data = next;
        if (next != null)
            TempPlatformScheme = next.Address;
        Launched.Invoke();
    }

    /// <param name="goBackTime">Seconds.</param>
    public void GoBackPlatform(float goBackTime) => Scheduler.Instance.StartRoutine(DelayGobackPlatform(goBackTime), ref _goBackRoutine);

    /// <summary>Asks whether to return to the other program; ends when the player has answered.</summary>
    public IEnumerator GoBackPlatformPopup()
    {
        if (!IsReachJoinCond)
            yield break;
        if (Data!.Scheme == "")
        {
            CleraData();
            yield break;
        }
        var isAnswered = false;
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("Team_Openplatform_Select_1"),
            Localization.GetText("Common_Yes"), Localization.GetText("Common_No"), button =>
            {
                isAnswered = true;
                if (button == ButtonType.Yes)
                    GoBackPlatform(0);
                else
                    CleraData();
            }, null, DialogType);
        while (!isAnswered && UIPopupDialog.EqualType(DialogType))
            yield return null;
    }

    public string GetPlatformScheme() => TempPlatformScheme == "" ? "" : $"{TempPlatformScheme}&errorCode={ErrorCode}";

    public void LeavePlatformRoom()
    {
        SetErrorCode(Left);
        CleraPlatformRoomData();
    }

    public void SetErrorCode(int errorCode) => ErrorCode = errorCode;

    public void CleraData() => Data = null;

    /// <summary>Forgets the team but keeps the way back.</summary>
    public void CleraPlatformRoomData()
    {
        if (Data != null)
            Data.PlatformRoomData = null;
    }

    static JsonObject? ReadObject(string json)
    {
        try
        {
            return JsonNode.Parse(json) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    IEnumerator DelayGobackPlatform(float goBackTime)
    {
        yield return Wait.Seconds(goBackTime);
        if (!OnlineState.InLobby || !IsReachJoinCond)
            yield break;
        CleraData();
        PlatformBridge.Instance.SkipPlatform();
    }

    /// <summary>Neither returns to the other program nor asks about it any more.</summary>
    public void Stay()
    {
        Scheduler.Instance.StopRoutine(ref _goBackRoutine);
        if (UIPopupDialog.EqualType(DialogType))
            UIPopupDialog.DestroyInstance();
    }
}
