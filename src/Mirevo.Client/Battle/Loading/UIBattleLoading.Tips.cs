namespace Mirevo.Client.Battle;

public partial class UIBattleLoading
{
    const string TipKey = "Loading_Tips", FirstTipKey = "Loading_First";
    const int MostTips = 100;

    static readonly List<string> _tipsList = [];

    /// <summary>Tips from outside take the place of the packaged ones.</summary>
    public static void TipListAddUlmaraTip(string tip) => _tipsList.Add(tip);

    public static void TipListClearUlmaraTip() => _tipsList.Clear();

    /// <summary>Tips about items and streaks say nothing to somebody who has never seen a board.</summary>
    static bool IsFirstMatch => SelfPlayerInfo.PlayerInfo.Level <= 1;

    public void RandomTips()
    {
        var tips = _tipsList;
        if (tips.Count == 0)
            Localization.QueryTextByPrefix(IsFirstMatch ? FirstTipKey : TipKey, tips = [], cnt: MostTips);
        Tips.Content = tips.Count == 0 ? "" : Localization.GetText(TipKey, tips[Random.Shared.Next(tips.Count)]);
    }
}
