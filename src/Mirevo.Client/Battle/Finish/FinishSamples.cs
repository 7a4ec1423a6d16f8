namespace Mirevo.Client.Battle;

sealed class FinishSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIBattlePlayerFinish)] = () => UIBattlePlayerFinish.ShowSelfFinish(5),
        [nameof(UIBattlePlayerFinish) + "-over"] = () => UIBattlePlayerFinish.ShowAllFinish(6),
        [nameof(UIBattlePlayerFinish) + "-guide"] = static () =>
        {
            UIBattlePlayerFinish.ShowPopup();
            UIBattlePlayerFinish.Instance.GuideFinish.SetActive(true);
            UIBattlePlayerFinish.Instance.GuideWin.SetActive(true);
        },
    };
}
