/*
 * Maps names to actions that open award windows with fixed item IDs and amounts; lists of awards
 * are built by Of, single goods by GoodsData.Create.
 */
namespace Mirevo.Client.Economy;

sealed class AwardSamples : WindowSamples
{
    /// <summary>
    /// Builds a new dictionary at each access, and a window opens only when its action is invoked.
    /// </summary>
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupAward)] =
            () => UIPopupAward.OnlyShow([Of(1000, 250), Of(3286, 2), Of(12014), Of(13006), Of(3001), Of(10038003), Of(1001, 35)]),
        ["UIPopupAward.Few"] = () => UIPopupAward.OnlyShow([Of(1000, 250), Of(13006), Of(1001, 35)]),
        [nameof(UIPopupRandomBox)] = () => UIPopupRandomBox.OpneUI(GoodsData.Create(3287, 1) as GoodsDataBox),
        ["UIPopupAward.Avatar"] = () => UIPopupAward.OnlyShow([Of(10054)]),
        ["UIHallAwardShow.Trial"] = () =>
        {
            // Comes before ShowUI, so that the award has been handed over when the window opens
            // for the same ID.
            AwardConsumeHandler.AddAward([Of(10038003, 2)]);
            UIHallAwardShow.ShowUI(GoodsData.Create(10038003, 1));
        },
        ["UIHallAwardShow.Shot"] = () => UIHallAwardShow.ShowUI(GoodsData.Create(11500, 1)),
        ["UIHallAwardShow.Rise"] = () => UIHallAwardShow.ShowUI(GoodsData.Create(11750, 1)),
        ["UIHallAwardShow.Streak"] = () => UIHallAwardShow.ShowUI(GoodsData.Create(15500, 1)),
        ["UIHallAwardShow.Comment"] = () => UIHallAwardShow.ShowUI(GoodsData.Create(16750, 1)),
        ["UIPopupAward.Board"] = () => UIPopupAward.OnlyShow([Of(10519)]),
    };

    /// <summary>
    /// Of(12014) is one piece, Of(1000, 250) is 250 of them.
    /// </summary>
    static Award Of(uint id, uint count = 1) => new() { Id = id, Count = count };
}
