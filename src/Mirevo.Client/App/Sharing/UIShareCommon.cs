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
    const float LongestLoading = 10;

    /// <summary>Figures and particles are there.</summary>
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

    /// <summary>The whole picture.</summary>
    public RectNode Card;

    /// <summary>Hides the window below.</summary>
    public Node Ground;

    public Node Panel;
    public SharedBy imgData;
    public Text BottomTxt;

    public eShareCommonType curShareType { get; private set; }

    /// <summary>The panel, from <see cref="AttachTab"/>.</summary>
    public uint Tab { get; private set; }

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
            OpenUI(panel, rest.FirstOrDefault());
        else if (arg is uint tab and not AttachTab.None)
            OpenUI(tab, null);
    }

    /// <summary>Shows the picture without taking it.</summary>
    /// <returns>False if the picture is about something else than the data.</returns>
    internal bool InitUI(uint tab, object? data)
    {
        (Tab, curShareType) = (tab, _types[tab]);
        Ground.SetActive(tab != AttachTab.UIShareSettlement);
        imgData.Node.SetActive(tab != AttachTab.UISharePersonal); // it is all about the player
        imgData.InitPlayerData();
        BottomTxt.Content = ShareWords.Line("Share_bottom_tips_", "Share_bottom_num");
        var picture = new AttachPages(Panel).Turn(tab, out _);
        if (picture is IPictureOfSomething thing && !thing.IsAbout(data))
            return false;
        picture?.InitUI(data);
        return true;
    }

    protected override void OnUninitialize()
    {
        UIScreenLock.Remove(this);
        if (FileDownloadMgr.IsLoading) // else the next picture would wait for what belongs to this one
            FileDownloadMgr.Instance.ClearNeedDoneRes();
        if (!UIShare.HasInstance)
            ShareMgr.isOnShare = false;
    }

    void Make(uint tab, object? data)
    {
        ShareMgr.isOnShare = true;
        Get<Canvas>()!.Mode = CanvasMode.Overlay;
        if (!InitUI(tab, data))
        {
            Fail("Share_1");
            return;
        }
        StartRoutine(DoShare());
    }

    IEnumerator DoShare()
    {
        yield return LoadPictures();
        if (FileDownloadMgr.IsLoading)
        {
            Fail("Share_1");
            yield break;
        }
        yield return Wait.Seconds(Settling);
        yield return ShareMgr.Instance.Capture();
        if (ShareMgr.Instance.OrskImgFilePath == "")
            Fail("Share_SavePic_Faild");
        else
            UIShare.OpenUI(ShareMgr.Instance.CapturePath, this);
    }

    /// <summary>Some panels show pictures that have to be downloaded first.</summary>
    IEnumerator LoadPictures()
    {
        if (!FileDownloadMgr.IsLoading)
            yield break;
        FileDownloadMgr.Instance.SetCallBack(FileDownloadMgr.Instance.ClearNeedDoneRes);
        UIScreenLock.Add(this, LongestLoading, true);
        var end = Time.Real + LongestLoading;
        while (FileDownloadMgr.IsLoading && Time.Real < end)
            yield return null;
        UIScreenLock.Remove(this);
    }

    void Fail(string reason)
    {
        UIPopupTips.ShowLocalized(reason);
        Close();
    }
}
