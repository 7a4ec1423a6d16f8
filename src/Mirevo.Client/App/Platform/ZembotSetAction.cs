namespace Mirevo.Client.App;

/// <summary>The helper, who answers questions about the game. The server says when there is something new to ask.</summary>
public class ZembotSetAction : Singleton<ZembotSetAction>, IPlayerData
{
    /// <summary>The red point has come or gone.</summary>
    public readonly Signal UpdataZembotRedTip = new();

    public bool GetZembotRedState { get; private set; }

    public override void Initialize() => Hear(HallConnector.Instance.Network);

    public void Logout() => GetZembotRedState = false;

    public void onOpenButtonClick()
    {
        ServiceChat.ShowFAQ(SelfPlayerInfo.PlayerInfo.UserName, SelfPlayerInfo.UserId);
        SendClickedZembotRedTip();
    }

    void SendClickedZembotRedTip()
    {
        Hall.Ask(new CSReqOffHelpReddot(), quiet: true);
        SetRedTip(false);
    }

    [CsTcpMsgCallback(CSMsgID.NtfOnHelpReddot)]
    void NtfONReddot(CSTcpMsg msg) => SetRedTip(msg.Ntf.OnHelpReddot != null);

    void SetRedTip(bool isOn)
    {
        GetZembotRedState = isOn;
        UpdataZembotRedTip.Invoke();
    }
}
