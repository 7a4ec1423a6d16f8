namespace Mirevo.Client.Economy;

/// <summary>Shows received awards. Every feature uses it, so that every award feels the same.</summary>
[Until(Stay.Screen)]
public class UIPopupAward : PendingMenu<UIPopupAward>
{
    public const BtnShowAuthority AllButtons = BtnShowAuthority.Use | BtnShowAuthority.Store | BtnShowAuthority.CheckChest;

    /// <summary>Buttons that the window may offer. "OK" is always there.</summary>
    [Flags]
    public enum BtnShowAuthority { Ok = 0, Use = 1, Store = 2, CheckChest = 4 }

    public enum ClickBtnType { None = 0, Ok = 1, Use = 2, Store = 3, CheckChest = 4 }

    /// <summary>Shows awards that are in the bag already. During a match nothing is shown; if another award is being shown, this one waits.</summary>
    /// <param name="awards">From <see cref="AwardConsumeHandler.AddAward(IList{Award})"/>.</param>
    /// <param name="bQueue">One thing after the other, without buttons.</param>
    /// <param name="bPreview">Only the large view of each thing.</param>
    /// <param name="bShowFunc">Offers buttons other than "OK".</param>
    /// <param name="bPassport">From the battle pass: a player without a bought pass sees what that would have given.</param>
    /// <param name="bShowFullScreen">Shows avatars, boards and skins large first.</param>
    [Pending]
    public static void Show(IList<AwardConsumeHandler.AppendAward> awards, string? title = null, bool bQueue = false, bool bPreview = false, bool bShowFunc = true,
        BtnShowAuthority btnAuthority = AllButtons, string queueAudio = "", bool bPassport = false, bool bShowFullScreen = true) =>
        Log.Info($"Got {string.Join(", ", awards.Select(one => $"{one.award.Count} {GoodsData.GetGoodsName(one.award.Id)}"))}");

    /// <summary>Puts awards into the bag and shows them.</summary>
    public static void Show(IList<Award> awards, string? title = null, bool bQueue = false) => Show(AwardConsumeHandler.AddAward(awards), title, bQueue);

    /// <summary>Shows awards without putting them into the bag. Leaves out those without art in this package.</summary>
    public static void OnlyShow(IList<Award>? awards, string? title = null, bool bQueue = false, bool bShowFunc = true)
    {
        if (awards != null)
            Show([.. awards.Where(award => ABHelper.IsHideWhiteResByID(award.Id)).Select(award => new AwardConsumeHandler.AppendAward { award = award.Clone() })],
                title, bQueue, bShowFunc: bShowFunc);
    }

    /// <summary>Only the large view of a thing that the player may not have.</summary>
    public static void GoodsPreview(GoodsData goods) =>
        Show([new AwardConsumeHandler.AppendAward { award = new Award { Id = goods.ID, Count = 1 } }], bPreview: true);
}
