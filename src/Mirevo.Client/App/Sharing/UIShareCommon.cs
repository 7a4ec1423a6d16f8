using System.Collections;

namespace Mirevo.Client.App;

/// <summary>
/// Makes a picture of something the player has or has done, and offers places for it. The picture is a panel that fills the screen for a
/// moment. Below it stand the player and the game's name.
/// </summary>
[ResourceConfig("UI/Templates/Share/UIShareCommon")]
[Until(Stay.Screen)]
public class UIShareCommon : UIMenu<UIShareCommon>
{
    const float HeadSize = .8f, LongestLoading = 10;
    const int CodeSize = 256;

    /// <summary>Figures and particles are there, and the last toast is gone.</summary>
    const float Settling = .35f;

    static readonly Dictionary<uint, eShareCommonType> _types = new()
    {
        [AttachTab.UIShareWelcome] = eShareCommonType.Welcome, [AttachTab.UIShareSettlement] = eShareCommonType.Settlement,
        [AttachTab.UIShareChessPlayer] = eShareCommonType.ChessPlayer, [AttachTab.UIShareChessBoard] = eShareCommonType.ChessBoard,
        [AttachTab.UISharePersonal] = eShareCommonType.Personal, [AttachTab.UIShareWin] = eShareCommonType.Win,
        [AttachTab.UIShareLvUp] = eShareCommonType.LvUp, [AttachTab.UIShareActivity] = eShareCommonType.Activity,
        [AttachTab.UIShareFriendRank] = eShareCommonType.FriendRank, [AttachTab.UISharePicBookChess] = eShareCommonType.PicBookChess,
        [AttachTab.UIShareAlmanac] = eShareCommonType.Almanac, [AttachTab.UISharePhotoShare] = eShareCommonType.PhotoShare,
        [AttachTab.UISharePhotoShareNews] = eShareCommonType.PhotoShareNews, [AttachTab.UISharePassLv] = eShareCommonType.PassLv,
        [AttachTab.UISharePassTaskGeneral] = eShareCommonType.PassTaskGeneral,
        [AttachTab.UISharePassTaskGetGold] = eShareCommonType.PassTaskGetGold,
        [AttachTab.UISharePassTaskChessLvUp] = eShareCommonType.PassTaskChessLvUp,
        [AttachTab.UISharePassTaskChessBuy] = eShareCommonType.PassTaskChessBuy,
        [AttachTab.UISharePassTaskWeapon] = eShareCommonType.PassTaskWeapon,
    };

    /// <summary>All others are about something.</summary>
    static readonly uint[] _needNothing =
        [AttachTab.UIShareWelcome, AttachTab.UISharePersonal, AttachTab.UIShareAlmanac, AttachTab.UISharePassLv];

    public Node Panel, HeadParent;
    public ScrollRoleText txtName;
    public Text txtID, BottomTxt;

    /// <summary>Leads whoever sees the picture to the game, if the edition has an address.</summary>
    public Node ObjQR;
    public RawImage QR;

    UIHeadBoxItem? _head;

    /// <param name="tab">The panel, from <see cref="AttachTab"/>. An unknown one is a welcome.</param>
    /// <param name="data">What it shows. Most pictures can't do without.</param>
    public static void OpenUI(uint tab, object? data = null)
    {
        if (!_types.ContainsKey(tab) || !AttachPages.Exists(tab))
            tab = AttachTab.UIShareWelcome;
        if (ShareMgr.isOnShare || data == null && !_needNothing.Contains(tab))
            return;
        ShowPopup();
        if (HasInstance)
            Instance.Make(tab, data);
    }

    /// <summary>For links, which say the panel and perhaps its data.</summary>
    public static void OpenUI(object? arg)
    {
        if (arg is object?[] and [uint panel, .. var rest])
            OpenUI(panel, rest is [var data] ? data : null);
        else
            OpenUI(arg is uint tab ? tab : AttachTab.UIShareWelcome, null);
    }

    /// <summary>Shows the picture without taking it.</summary>
    internal void Fill(uint tab, object? data)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        UIHeadBoxItem.ShowAt(ref _head, HeadParent, HeadSize)?.InitUI(player, null);
        txtName.SetText(player.UserName);
        txtID.Content = Localization.GetText("MainPlayer_24", player.UserId);
        BottomTxt.Content = ShareWords.Line("Share_bottom_tips_", "Share_bottom_num");
        QR.Texture = ShareMgr.Instance.GenerateQRCode(GlobalConfig.Instance.GetChannelConfig()?.QrCodeUrl, CodeSize, Palette.Of("ink"));
        ObjQR.SetActive(QR.Texture != null);
        new AttachPages(Panel).Turn(tab, out _)?.InitUI(data);
    }

    protected override void OnUninitialize()
    {
        if (!UIShare.HasInstance)
            ShareMgr.isOnShare = false;
    }

    void Make(uint tab, object? data)
    {
        ShareMgr.isOnShare = true;
        Get<Canvas>()!.Mode = CanvasMode.Overlay;
        Fill(tab, data);
        UIPopupTips.Hide();
        StartRoutine(DoShare(_types[tab]));
    }

    IEnumerator DoShare(eShareCommonType type)
    {
        var begin = Time.Real;
        while (FileDownloadMgr.IsLoading && Time.Real - begin < LongestLoading)
            yield return null;
        yield return Wait.Seconds(Settling);
        yield return ShareMgr.Instance.Capture();
        if (ShareMgr.Instance.OrskImgFilePath == "")
            UIPopupTips.ShowLocalized("Share_SavePic_Faild");
        else
            UIShare.OpenUI(type, "");
        Close();
    }
}
