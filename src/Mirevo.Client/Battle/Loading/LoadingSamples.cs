/*
 * Shows the loading windows with invented players in an offline match. Load prepares the match and
 * the list of players first, since the loading routine it starts at the end works on them.
 */
namespace Mirevo.Client.Battle;

sealed class LoadingSamples : WindowSamples
{
    static readonly string[] _names = ["Marlow", "Pim", "Odette", "Sela", "Ivo", "Tilda the Tremendous", "Rusk", "Bran"];

    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIBackBattleLoading)] = static () => UIBackBattleLoading.ShowPopup(),
        [nameof(UIBattleLoading)] = static () => Load(null),
    };

    internal static void Load(WorkshopSetting? map)
    {
        var match = BattleCreateInfo.CreateOffline("", false, false, false);
        match.Workshop = map;
        var state = BattleLoadingState2.CreateInstance();
        state.PlayerList.Clear();
        // Zip ends with the shorter list, so at most eight players appear. Player 3 gets picture
        // 12004.
        foreach (var (player, name) in match.PlayerList.Zip(_names))
        {
            (player.UserName, player.HeadIconId, player.Country) = (name, 12001 + player.id, "CN");
            state.PlayerList.Add(new() { Data = player, Ready = false });
        }
        UIBattleLoading.ShowPopup();
        var random = new FastRandom();
        // A fixed seed makes the random numbers start the same way on each run.
        random.InitSeed(7);
        Scheduler.Instance.StartRoutine(UIBattleLoading.Instance.Loading(match, random, false));
    }
}
