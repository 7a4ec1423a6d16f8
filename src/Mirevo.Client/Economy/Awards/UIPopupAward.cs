namespace Mirevo.Client.Economy;

/// <summary>Shows received awards.</summary>
public class UIPopupAward : PendingMenu<UIPopupAward>
{
    [Flags]
    public enum BtnShowAuthority { Ok = 0, Use = 1, Store = 2, CheckChest = 4 }

    [Pending]
    public static void Show(List<GoodsData> awards, BtnShowAuthority btnAuthority = BtnShowAuthority.Ok) =>
        Log.Info($"Got {string.Join(", ", awards.Select(award => $"{award.Count} {award.Name}"))}");

    /// <summary>Shows awards that the player already has.</summary>
    [Pending]
    public static void OnlyShow(IEnumerable<Award> awards) { }

    /// <param name="title">Replaces the default title.</param>
    [Pending]
    public static void Show(List<GoodsData> awards, string title, BtnShowAuthority btnAuthority) => Show(awards, btnAuthority);
}
