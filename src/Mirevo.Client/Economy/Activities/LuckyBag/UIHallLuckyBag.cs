/*
 * Offers a bag of gifts to share. Promote only notes that a bag was earned and for which scene; a
 * later OpenUI checks the conditions, shows the window and uses up the note. OnVisable then sets
 * texts and address for the current messenger, and the two buttons end in Share. The static
 * vornScene picks the configuration throughout.
 */
namespace Mirevo.Client.Economy;

/// <summary>After something worth celebrating, the player can send friends a bag of gifts through a messenger.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallLuckyBag")]
[Until(Stay.Screen)]
public class UIHallLuckyBag : UIClosableMenu<UIHallLuckyBag>
{
    const string Folder = "splash", Picture = "fudai.png";

    /// <summary>The player has earned a bag to give away, which waits to be offered.</summary>
    public static bool IsNeedPromoteLuckyBag;

    /// <summary>What it was earned for.</summary>
    public static eVornScene vornScene;

    /// <summary>When bags are given away, in seconds of the server.</summary>
    public static ulong BeginTime;
    public static ulong EndTime;

    public Text txtFriends, txtOther;

    /// <summary>Of the second button.</summary>
    public Image Img;

    /// <summary>
    /// Empty until OnVisable or the server's answer fills it in.
    /// </summary>
    string _address = "";

    static bool IsFirstMessenger => (CHANELTYPE)PlatformBridge.Instance.CurrentChannelId == CHANELTYPE.Parlo;

    static LuckyBagConfig? Bag => GlobalConfig.Instance.GetLuckyBagConfig((int)vornScene);

    /// <summary>
    /// Both ends are included. While both are 0, no bag is offered.
    /// </summary>
    static bool IsTime => (ulong)Util.GetSvrUtcTime() is var now && BeginTime <= now && now <= EndTime;

    /// <summary>
    /// Only one bag can wait: a second call before the offer replaces the scene of the first.
    /// </summary>
    public static void Promote(eVornScene scene) => (IsNeedPromoteLuckyBag, vornScene) = (true, scene);

    /// <summary>Offers the bag for the first purchase next time.</summary>
    public static void PromoteFirstPay() => Promote(eVornScene.LuckyBag_FirstPay);

    /// <summary>Opens only if a bag is waiting.</summary>
    public static void OpenUI(object? arg = null)
    {
        // A failed check leaves the flag set, so the bag can still be offered by a later call.
        if (!IsNeedPromoteLuckyBag || !IsTime || !OrskParam.IsOrskChannel
            || !OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityLuckyBagr)
            || !NoticeManager._CheckActByUserTime)
            return;
        ShowPopup();
        // Used up by the offer itself, whether or not the player shares.
        IsNeedPromoteLuckyBag = false;
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.LuckyBag, 1]);
    }

    public void OnClickFriends() => Share(isToAll: false);

    public void OnClickMoments() => Share(isToAll: true);

    protected override void OnVisable()
    {
        Img.SetSpriteDynamic(IsFirstMessenger ? "fenxiang-kongjian_01" : "icon_friends");
        txtFriends.Content = Localization.GetText(IsFirstMessenger ? "Event_Bag_Friends_1" : "Event_Bag_Friends_2");
        txtOther.Content = Localization.GetText(IsFirstMessenger ? "Event_Bag_All_1" : "Event_Bag_All_2");
        // One messenger has its address in the configuration; for the other the server supplies
        // it, so it arrives some time after the window opens.
        _address = IsFirstMessenger ? Bag?.url ?? "" : "";
        if (!IsFirstMessenger)
            Hall.Ask(new CSReqCRBlessBag { ActId = Bag?.actid ?? 0, NoticeId = Bag?.noticeid ?? 0 },
                (CSRspCRBlessBag answer) => _address = answer.URL, quiet: true);
    }

    protected override void OnUninitialize() => IsNeedPromoteLuckyBag = false;

    void Share(bool isToAll)
    {
        // Without the messenger's app nothing is shared or reported.
        if (!ShareMgr.Instance.CheckAppInstall((CHANELTYPE)PlatformBridge.Instance.CurrentChannelId))
            return;
        var (title, text, picture, host) = (Localization.GetTextOrKey(Bag?.title ?? ""), Localization.GetTextOrKey(Bag?.subhead ?? ""),
            OrskParam.GetHalvexCacheImage(Folder, Picture) ?? "", PlatformBridge.Instance);
        // On the first messenger, friends and everybody need different calls, and only the one for
        // friends carries the scene. The other messenger uses one call with a different platform
        // for each, and shares nothing while the address is still empty.
        if (IsFirstMessenger && !isToAll)
            host.DoShareVORN(title, text, _address, picture, ShareMgr.Instance.JsonStr(vornScene));
        else if (IsFirstMessenger)
            host.DoShareStructure(PlatformType.Corzo, title, text, _address, picture, "", "", "");
        else if (_address != "")
            host.DoShareStructure(isToAll ? PlatformType.ChirraMoments : PlatformType.Chirra, title, text, _address, picture,
                "RESOLVED_MESSAGE", "MSG_INVITE", "");
        // The second value tells the steps apart: OpenUI reports 1 for the offer, and this is 2
        // for a press of a share button.
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.LuckyBag, 2]);
    }
}
