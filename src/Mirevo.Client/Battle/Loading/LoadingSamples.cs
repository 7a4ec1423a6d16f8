namespace Mirevo.Client.Battle;

sealed class LoadingSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIBackBattleLoading)] = static () => UIBackBattleLoading.ShowPopup(),
        [nameof(UIBattleLoading)] = () =>
        {
            var match = BattleCreateInfo.CreateOffline("", false, false, false);
            var state = BattleLoadingState2.CreateInstance();
            state.PlayerList.Clear();
            string[] names = ["Marlow", "Pim", "Odette", "Sela", "Ivo", "Tilda the Tremendous", "Rusk", "Bran"];
            foreach (var (player, name) in match.PlayerList.Zip(names))
            {
                (player.UserName, player.HeadIconId, player.Country) = (name, 12001 + player.id, "CN");
                state.PlayerList.Add(new() { Data = player, Ready = false });
            }
            UIBattleLoading.ShowPopup();
            var random = new FastRandom();
            random.InitSeed(7);
            Scheduler.Instance.StartRoutine(UIBattleLoading.Instance.Loading(match, random, false));
        },
    };
}
