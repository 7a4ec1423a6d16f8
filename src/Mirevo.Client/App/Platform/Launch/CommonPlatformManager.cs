using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Handles launches by another program for a team: the player joins the team, and returns to that program afterwards.</summary>
[AutoCreateSingleton]
public partial class CommonPlatformManager : Singleton<CommonPlatformManager>
{
    const string DialogType = "platform";
    const int Unreadable = 1, Left = 1000;
    const float JoinDelay = 1, BackAfterRefusal = 3;

    Routine? _enterRoutine;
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

    /// <summary>Called with the reason when the team of the launch ends.</summary>
    public Action<TEAM_DISMISS_REASON>? DismissCallback { get; set; }

    public bool IsCommonPlatformCreate => Data != null;

    /// <summary>The launch names a room.</summary>
    public bool IsCommonPlatformRoomVaild => RoomData != null;

    /// <summary>The launch asked for a room, and the player has no team.</summary>
    public bool IsReachJoinCond => Data != null && !TeamManager.Instance.HasTeam;

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        When(ActivityManager.OnMatchResult, _OnMatchError);
    }

    public override void Uninitialize() => Scheduler.Instance.StopRoutine(ref _enterRoutine);

    /// <summary>Replaces the last launch with a new one. Ignored during a battle.</summary>
    /// <param name="json">An object with "teamId", "token", "scheme" and "data".</param>
    public void SetPlatformData(string json)
    {
        if (OnlineState.InMatch || ReadObject(json) is not { Count: > 0 } launch)
            return;
        var next = CommonPlatformData.Read(launch);
        if (next == null && Data != null)
            ErrorCode = Unreadable;
        StopRoutines();
        Data = next;
        if (next == null)
            return;
        TempPlatformScheme = next.Address;
        if (OnlineState.InLobby)
            GoToTeam(next.PlatformRoomData!.TeamId);
    }

    /// <summary>Joins as soon as the lobby is ready.</summary>
    public void EnterPlatformRoom() => Scheduler.Instance.StartRoutine(_EnterPlatformRoom(), ref _enterRoutine);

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

    void GoToTeam(uint team)
    {
        var teams = TeamManager.Instance;
        if (!teams.HasTeam)
            EnterPlatformRoom();
        else if (teams.TeamId != team)
            teams.ReqLeaveTeam(EnterPlatformRoom);
    }

    IEnumerator _EnterPlatformRoom()
    {
        yield return Wait.Seconds(JoinDelay);
        while (HallConnector.Instance.State != HallConnector.ConnectionState.Online || UIHallLevelUp.HasInstance)
            yield return null;
        if (!OnlineState.InLobby || RoomData is not { } room)
            yield break;
        TeamManager.Instance.ReqJoinTeam(new TeamManager.JoinTeamData
        {
            TeamId = room.TeamId, JoinType = JOINTEAMTYPE.PlatMatch, Pwd = room.Token, Callback = OnJoined,
        });
    }

    void OnJoined(RESULT result)
    {
        if (result == RESULT.Success)
            return;
        SetErrorCode((int)result);
        GoBackPlatform(BackAfterRefusal);
    }

    IEnumerator DelayGobackPlatform(float goBackTime)
    {
        yield return Wait.Seconds(goBackTime);
        if (!OnlineState.InLobby || !IsReachJoinCond)
            yield break;
        CleraData();
        PlatformBridge.Instance.SkipPlatform();
    }

    void StopRoutines()
    {
        Scheduler.Instance.StopRoutine(ref _enterRoutine);
        Scheduler.Instance.StopRoutine(ref _goBackRoutine);
        if (UIPopupDialog.EqualType(DialogType))
            UIPopupDialog.DestroyInstance();
    }
}
