namespace Mirevo.Client.Social;

public partial class ChatMgr
{
    /// <summary>Private messages of players who do not follow each other are refused, or arrive again.</summary>
    public void ReqIsShieldPrivate(bool isShield) =>
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqShieldChat, new CSReqShieldChat { Opening = isShield }), msg =>
        {
            if (msg != null)
                GameSettings.Instance.ShieldPrivate = isShield;
        });
}
