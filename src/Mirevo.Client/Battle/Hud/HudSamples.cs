namespace Mirevo.Client.Battle;

sealed class HudSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIBattleSettings)] = UIBattleSettings.OpenUI,
        [nameof(UIBattlePlayerCatchMate)] = static () => SceneObjectPoolMgr.Alloc<UIBattlePlayerCatchMate>(Canvas())?.Initialize(false),

        // Without the places on a board there is nothing to see of these.
        [nameof(UIChessmanPresenterPanel)] = static () => { },
        [nameof(UITeamChessmanPresenterPanel)] = static () => { },
    };
}
