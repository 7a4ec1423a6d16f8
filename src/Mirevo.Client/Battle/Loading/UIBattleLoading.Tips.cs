namespace Mirevo.Client.Battle;

public partial class UIBattleLoading
{
    const string TipKey = "Loading_Tips";
    const int MostTips = 100;

    static readonly List<string> _tipsList = [];

    /// <summary>Tips from outside take the place of the packaged ones.</summary>
    public static void TipListAddUlmaraTip(string tip) => _tipsList.Add(tip);

    public static void TipListClearUlmaraTip() => _tipsList.Clear();

    public void RandomTips()
    {
        var tips = _tipsList;
        if (tips.Count == 0)
            Localization.QueryTextByPrefix(TipKey, tips = [], cnt: MostTips);
        Tips.Content = tips.Count == 0 ? "" : Localization.GetText(TipKey, tips[Random.Shared.Next(tips.Count)]);
    }
}
