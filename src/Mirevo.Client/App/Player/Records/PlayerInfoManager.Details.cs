namespace Mirevo.Client.App;

/// <summary>Requests full details of one player and waits for the answer.</summary>
public partial class PlayerInfoManager
{
    const float LockTime = 5;
    const float FindInterval = 1000;

    /// <summary>Players whose details have been received at least once.</summary>
    readonly HashSet<string> _reqOkDetailInfo = [];

    /// <summary>Finds a player by id. A failure only shows a message; the callback gets null only if searches follow too quickly.</summary>
    /// <param name="errorTipes">Key of the error message; empty for the one that fits the server's error.</param>
    /// <param name="isWait">Locks the screen until the answer arrives.</param>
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
                Util.OperateCD.RemoveOperate(key); // the player may correct a wrong id right away
            ShowError(msg, errorTipes);
        });
    }

    /// <summary>Returns the known record unless it may be outdated. A failure only shows a message.</summary>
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

    /// <summary>For rankings: returns what is known if the server doesn't answer.</summary>
    public void RequestRankPlayerDetailInfo(string id, Action<PlayerInfo?>? callback)
    {
        if (IsAnswered(id, callback))
            return;
        if (MayAskDetail(id))
            RequestDetail(id, callback, false, _ => callback?.Invoke(GetPlayerInfo(id)));
        else
            callback?.Invoke(GetPlayerInfo(id));
    }

    /// <summary>Something has changed: whoever looks at the player next asks for the details anew.</summary>
    public static void ForgetDetail(string id) => Util.OperateCD.RemoveOperate(DetailKey(id));

    static bool MayAskDetail(string id) => Util.OperateCD.IsOperate(DetailKey(id), GlobalConfig.Instance.PlayerDetailInfoItvl * 1000);

    static string DetailKey(string id) => id + "Detail";

    /// <summary>Whether no request is needed: the id is empty, or it is the local player.</summary>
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
        PlayerBaseInfoUpdateDlg.Invoke();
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
