namespace Mirevo.Client.App;

/// <summary>Who shares a picture. A code beside the name leads whoever sees it to the game, if the edition has an address.</summary>
public class SharedBy : UILink
{
    const int CodeSize = 256;

    public Node HeadParent;
    public ScrollRoleText txtName;
    public Text txtID;
    [Optional] public Node? ObjQR;
    [Optional] public RawImage? QR;

    public float HeadSize = .8f;

    UIHeadBoxItem? _head;

    public virtual void InitPlayerData()
    {
        var player = SelfPlayerInfo.PlayerInfo;
        UIHeadBoxItem.ShowAt(ref _head, HeadParent, HeadSize)?.InitUI(player, null);
        txtName.SetText(player.UserName);
        txtID.Content = Localization.GetText("MainPlayer_24", player.UserId);
        if (ObjQR == null || QR == null)
            return;
        QR.Texture = ShareMgr.Instance.GenerateQRCode(GlobalConfig.Instance.GetChannelConfig()?.QrCodeUrl, CodeSize, Palette.Of("ink"));
        ObjQR.SetActive(QR.Texture != null);
    }
}
