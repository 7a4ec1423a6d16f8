namespace Mirevo.Client.Battle;

/// <summary>Reports the new player's progress to the server.</summary>
[AutoCreateSingleton]
public class GuideMgr : Singleton<GuideMgr>, IPlayerData
{
    void IPlayerData.Login(CSRspLogin reply) =>
        (NewPlayerGuideFlag, NewPlayerGuideTime) = (reply.Extra.NewPlayerGuideFlag, reply.Extra.NewPlayerGuideTime);

    void IPlayerData.Logout() => (NewPlayerGuideFlag, NewPlayerGuideTime) = (0, 0);

    /// <summary>0: not started, 2: first battle done, 4: lobby done, 6: all done.</summary>
    public uint NewPlayerGuideFlag { get; set; }

    /// <summary>When the flag was set, in server time (seconds).</summary>
    public long NewPlayerGuideTime { get; set; }

    /// <summary>Tells the server how far the new player has come.</summary>
    public void ReqMarkPlayerGuide(uint flag)
    {
        var request = new CSReqMarkPlayerGuide { NewPlayerGuideFlag = flag };
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqMarkPlayerGuide, request), msg =>
        {
            if (msg?.Rsp.MarkPlayerGuide is { } marked)
                (NewPlayerGuideFlag, NewPlayerGuideTime) = (marked.NewPlayerGuideFlag, marked.NewPlayerGuideTime);
        }, canRepeat: true);
    }

    /// <summary>True if finished steps haven't been reported yet.</summary>
    [Pending]
    public bool IsExitGuideCache => false;

    [Pending]
    public void StartUpdateRoutine(bool isStart) { }
}
