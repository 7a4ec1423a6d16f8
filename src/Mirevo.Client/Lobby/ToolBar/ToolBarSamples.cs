/*
 * Offers a sample that opens the tool bar's award part first, because ShowAwards skips currencies
 * while the bar is hidden.
 */
namespace Mirevo.Client.Lobby;

sealed class ToolBarSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupAwardFly)] = static () =>
        {
            UIToolBar.OpenUI(ToolBarShowType.Award, ToolBarShowType2.None, showSwitchBtn: false);
            UIPopupAwardFly.ShowAwards([new Award { Id = 1000, Count = 250 }, new Award { Id = 1001, Count = 35 }]);
        },
    };
}
