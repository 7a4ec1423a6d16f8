/*
 * Maps a name to an action that opens a login window with made-up data, so it can be viewed
 * without a real login. The dictionary is built on each read, and nothing opens until an action is
 * called.
 */
namespace Mirevo.Client.App;

sealed class LoginSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupBootType)] = () => UIPopupBootType.OpenUI(),
        [nameof(UIPopupLoginNotice)] =
            () => UIPopupLoginNotice.Show([new CSDTNotice { Title = Text("Common_Prompt"), Content = LongText }], false, RESULT.Success),
        [nameof(UIPopupLoginNotice) + "-closed"] = () => UIPopupLoginNotice.Show([], true, RESULT.Fail),
        [nameof(UIPopupGrowthGuardian)] = UIPopupGrowthGuardian.Open,
        [nameof(UIIncrementalDialog)] = () => UIIncrementalDialog.ShowDialogOrder(1000),
        [nameof(RegionsView)] = () =>
        {
            // RegionsView opens after the singleton state machine has been created.
            Fsm.CreateSingleton<GameStateAttribute>();
            RegionsView.Show(["Lantern Bay", "Moss Harbour", "Emberhold", "Tidewater"]);
        },
    };
}
