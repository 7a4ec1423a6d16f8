namespace Mirevo.Client.Social;

public partial class ChatMgr
{
    /// <summary>Blocks or allows private messages from players who aren't mutual followers.</summary>
    public void ReqIsShieldPrivate(bool isShield) =>
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqShieldChat, new CSReqShieldChat { Opening = isShield }), msg =>
        {
            if (msg != null)
                GameSettings.Instance.ShieldPrivate = isShield;
        });
}
