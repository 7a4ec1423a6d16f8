namespace Mirevo.Client.Economy;

/// <summary>Players can support somebody who makes videos, by a code.</summary>
public class CSharingCode : CActivity
{
    /// <summary>Part of the login's reply, from which news of the server make this activity again.</summary>
    CSDTExtra _known = new();

    /// <summary>The code of whom the player supports, or empty.</summary>
    public string SupportShareCode => _known.SharingCode;

    public override int ATType => ActivityType.SharingCode;
    public override uint AttachType => AttachTab.UIHallSharingCode;

    public override bool InitCustom() => GlobalConfig.Instance.GetChannelConfig()?.TagSupportCreator == true;

    public override bool OpenUI() => Util.GetSvrUtcTime() is var now && _known.SharingBeginTime <= now && now < _known.SharingEndTime;

    public override void Login(CSRspLogin rsp) => _known = rsp.Extra ?? _known;

    /// <param name="callback">Gets the answer, or null if none came.</param>
    public void ReqBindSupportCreatorCode(string code, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqBindSharingCode { Code = code }, () =>
        {
            _known.SharingCode = code;
            UIPopupTips.ShowLocalized("SupportCreator_6");
        }, refused: static _ => UIPopupTips.ShowLocalized("SupportCreator_7"), ended: callback);
}
