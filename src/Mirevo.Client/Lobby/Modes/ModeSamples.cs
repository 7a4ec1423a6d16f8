namespace Mirevo.Client.Lobby;

sealed class ModeSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupModeUnlock)] = () =>
        {
            ModeMgr.Instance.UnlockMode.Add(PVPMODE.Melee);
            UIPopupModeUnlock.ShowUI();
        },
        [nameof(UIHallSelectMode)] = () =>
        {
            SelfPlayerInfo.PlayerInfo.Level = 5;
            UIHallSelectMode.ShowUI(null);
        },
    };
}
