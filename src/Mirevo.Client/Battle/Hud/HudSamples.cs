namespace Mirevo.Client.Battle;

sealed class HudSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIBattleSettings)] = UIBattleSettings.OpenUI,
        [nameof(UIBattlePlayerCatchMate)] = static () => SceneObjectPoolMgr.Alloc<UIBattlePlayerCatchMate>(Canvas())?.Initialize(false),

        // These need a board with its pieces: "match" and "match-team" show them.
        ["UIBattleMirevo"] = static () => { },
        ["UIBattleMirevoTeam"] = static () => { },
        [nameof(UIChessmanPresenterPanel)] = static () => { },
        [nameof(UITeamChessmanPresenterPanel)] = static () => { },
        [nameof(UIBattleSellArea)] = static () => { },
    };
}
