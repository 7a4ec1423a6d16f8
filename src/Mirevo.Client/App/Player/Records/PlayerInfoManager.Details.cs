namespace Mirevo.Client.App;

/// <summary>All about one player, for those who wait for it.</summary>
public partial class PlayerInfoManager
{
    const float LockTime = 5;
    const float FindInterval = 1000;

    /// <summary>A request about these players has been answered.</summary>
    readonly HashSet<string> _reqOkDetailInfo = [];

    /// <summary>Looks for a player by id. After a failure only a toast tells; the callback gets null when the player searches too fast.</summary>
    /// <param name="errorTipes">Key of the text for a failure; empty says what the server said.</param>
    /// <param name="isWait">Keeps the screen meanwhile.</param>
    public void RequestFindPlayer(string id, Action<PlayerInfo?>? callback, string errorTipes = "", bool isWait = true)
    {
        if (IsAnswered(id, callback))
            return;
        var key = id + "FindPlayer";
        if (!Util.OperateCD.IsOperate(key, FindInterval))
        {
            UIPopupTips.Show(Localization.GetText("Create_Room_Tips_Content_12"));
            callback?.Invoke(null);
            return;
        }
        RequestDetail(id, callback, isWait, msg =>
        {
            if (msg != null)
                Util.OperateCD.RemoveOperate(key); // a wrong id may be corrected at once
            ShowError(msg, errorTipes);
        });
    }

    /// <summary>Asks the server only when the record may be old. After a failure only a toast tells.</summary>
    /// <inheritdoc cref="RequestFindPlayer"/>
    public void RequestPlayerDetailInfo(string id, Action<PlayerInfo?>? callback, string errorTipes = "", bool isWait = true)
    {
        if (IsAnswered(id, callback))
            return;
        if (MayAskDetail(id) || !_reqOkDetailInfo.Contains(id))
            RequestDetail(id, callback, isWait, msg => ShowError(msg, errorTipes));
        else
            callback?.Invoke(GetPlayerInfo(id));
    }

    /// <summary>Ranks show what is known when the server does not answer.</summary>
    public void RequestRankPlayerDetailInfo(string id, Action<PlayerInfo?>? callback)
    {
        if (IsAnswered(id, callback))
            return;
        if (MayAskDetail(id))
            RequestDetail(id, callback, false, _ => callback?.Invoke(GetPlayerInfo(id)));
        else
            callback?.Invoke(GetPlayerInfo(id));
    }

    static bool MayAskDetail(string id) => Util.OperateCD.IsOperate(id + "Detail", GlobalConfig.Instance.PlayerDetailInfoItvl * 1000);

    /// <summary>Nobody is nothing to ask about, and this client's player is known.</summary>
    static bool IsAnswered(string id, Action<PlayerInfo?>? callback)
    {
        if (string.IsNullOrEmpty(id))
            return true;
        if (!SelfPlayerInfo.IsSelf(id))
            return false;
        callback?.Invoke(SelfPlayerInfo.PlayerInfo);
        return true;
    }

    void RequestDetail(string id, Action<PlayerInfo?>? callback, bool isWait, Action<CSTcpMsg?> failed)
    {
        if (isWait)
            UIScreenLock.Add(CSMsgID.ReqPlayerDetailInfo, LockTime, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqPlayerDetailInfo, new CSReqPlayerDetailInfo { Ids = { id } }), msg =>
        {
            if (isWait)
                UIScreenLock.Remove(CSMsgID.ReqPlayerDetailInfo);
            if (msg?.Rsp is not { ErrCode: RESULT.Success, PlayerDetailInfo.Infos: [var detail, ..] })
            {
                failed(msg);
                return;
            }
            _reqOkDetailInfo.Add(id);
            var info = Take(detail);
            callback?.Invoke(info);
        });
    }

    PlayerInfo Take(CSDTPlayerDetailInfo detail)
    {
        var info = Known(detail.BaseInfo.Id);
        info.FillBaseInfo(detail.BaseInfo);
        info.FillStat(detail.Stat);
        _baseInfoIdTable.Remove(info.UserId);
        info.NotifyChange();
        return info;
    }

    static void ShowError(CSTcpMsg? msg, string errorTipes) => UIPopupTips.Show(msg?.Rsp?.ErrCode switch
    {
        RESULT.DirtyWord => Localization.GetText("ErrorCode_11"),
        _ when errorTipes != "" => Localization.GetText(errorTipes),
        null => Localization.GetText("ErrorCode_3"),
        RESULT.Success => Localization.GetText("ErrorCode_112"), // an empty answer: nobody has that id
        var code => GameUtil.GetErrorCodeMsg((uint)code),
    });
}
