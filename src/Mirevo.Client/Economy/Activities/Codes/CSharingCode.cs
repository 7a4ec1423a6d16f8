namespace Mirevo.Client.Economy;

/// <summary>Players can support somebody who makes videos, by a code.</summary>
public class CSharingCode : CActivity
{
    /// <summary>In seconds of the server. The end doesn't belong to it.</summary>
    long _supportStartTime, _supportEndTime;

    /// <summary>The code of whom the player supports, or empty.</summary>
    public string SupportShareCode { get; private set; } = "";

    public override int ATType => ActivityType.SharingCode;
    public override uint AttachType => AttachTab.UIHallSharingCode;

    public override bool InitCustom() => GlobalConfig.Instance.GetChannelConfig()?.TagSupportCreator == true;

    public override bool OpenUI() => Util.GetSvrUtcTime() is var now && _supportStartTime <= now && now < _supportEndTime;

    public override void Login(CSRspLogin rsp)
    {
        if (rsp.Extra is { } extra)
            (SupportShareCode, _supportStartTime, _supportEndTime) = (extra.SharingCode, extra.SharingBeginTime, extra.SharingEndTime);
    }

    /// <param name="callback">Gets the answer, or null if none came.</param>
    public void ReqBindSupportCreatorCode(string code, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqBindSharingCode { Code = code }, () =>
        {
            SupportShareCode = code;
            UIPopupTips.ShowLocalized("SupportCreator_6");
        }, refused: static _ => UIPopupTips.ShowLocalized("SupportCreator_7"), ended: callback);
}
