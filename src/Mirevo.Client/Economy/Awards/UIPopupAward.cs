namespace Mirevo.Client.Economy;

/// <summary>Shows what the player has got.</summary>
public class UIPopupAward : PendingMenu<UIPopupAward>
{
    [Flags]
    public enum BtnShowAuthority { Ok = 0, Use = 1, Store = 2, CheckChest = 4 }

    [Pending]
    public static void Show(List<GoodsData> awards, BtnShowAuthority btnAuthority = BtnShowAuthority.Ok) =>
        Log.Info($"Got {string.Join(", ", awards.Select(award => $"{award.Count} {award.Name}"))}");

    /// <param name="title">In place of the usual one.</param>
    [Pending]
    public static void Show(List<GoodsData> awards, string title, BtnShowAuthority btnAuthority) => Show(awards, btnAuthority);
}
