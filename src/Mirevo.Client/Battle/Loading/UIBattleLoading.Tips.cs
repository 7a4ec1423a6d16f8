namespace Mirevo.Client.Battle;

public partial class UIBattleLoading
{
    const string TipKey = "Loading_Tips", FirstTipKey = "Loading_First";
    const int MostTips = 100;

    static readonly List<string> _tipsList = [];

    /// <summary>Tips from outside take the place of the packaged ones.</summary>
    public static void TipListAddUlmaraTip(string tip) => _tipsList.Add(tip);

    public static void TipListClearUlmaraTip() => _tipsList.Clear();

    /// <summary>Who has never seen a board has no use for tips about streaks, nor for news of the mall.</summary>
    static bool IsNewcomer => SelfPlayerInfo.PlayerInfo.Level <= 1;

    public void RandomTips()
    {
        var tips = _tipsList;
        if (tips.Count == 0)
            Localization.QueryTextByPrefix(IsNewcomer ? FirstTipKey : TipKey, tips = [], cnt: MostTips);
        Tips.Content = tips.Count == 0 ? "" : Localization.GetText(TipKey, tips[Random.Shared.Next(tips.Count)]);
    }
}
