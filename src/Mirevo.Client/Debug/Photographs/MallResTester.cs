/*
 * Shows avatars in the offer window of the mall and photographs each. ProcessTest enters the mall
 * if it isn't open, walks through the table of avatars and gives the window an offer built by
 * _CreateMallGoods for each wanted model. Afterwards it leaves the mall or goes back to it,
 * depending on where the player was.
 */
using System.Collections;

namespace Mirevo.Client.Debug;

/// <summary>Avatars as offers of the mall.</summary>
public class MallResTester : Tester
{
    const float TimeScale = 30, Opening = 1, Settling = 5;

    /// <summary>Seconds before and after now in which the offer is on the shelf.</summary>
    const long OnShelf = 10000;

    public override IEnumerator ProcessTest()
    {
        var config = Get<TesterConfig>()!;
        if (!config.CheckCapturesSrc(ScreenCapturesSrc.Mall) || !HallState.IsInstanceActive)
            yield break;
        var wasOpen = HallMallState.IsInstanceActive;
        // With no avatar chosen, the one the player wears is photographed instead.
        var wanted = config.SelectPlayerSkins.Count > 0
            ? config.SelectPlayerSkins : [GoodsData.Create(SelfPlayerInfo.PlayerInfo.ChessPlayerSkin, 0)?.BaseData?.Model ?? ""];
        try
        {
            if (!wasOpen)
            {
                HallMallState.Enter();
                // Real seconds, as the faster time scale is set only afterwards.
                yield return Wait.RealSeconds(Opening);
            }
            ClearAllPopups();
            using var stage = new Staging(TimeScale);
            foreach (var row in CfgDataMgr.Instance.GetItemBaseDatasByType(ITEMTYPE.ChessPlayerModel) ?? [])
            {
                if (!wanted.Contains(row.Model))
                    continue;
                var offer = _CreateMallGoods(row.Id);
                // The first offer opens the window; later ones refill it while it stays open.
                if (HallMallAwardState.IsInstanceActive && UIHallMallAwardShow.HasInstance)
                    UIHallMallAwardShow.Instance.InitUI(offer);
                else
                    UIHallMallAwardShow.OpenUIByMallGoods(offer);
                yield return null;
                yield return Wait.Seconds(Settling);
                yield return Photograph("Mall_Player/" + row.Name);
            }
        }
        finally
        {
            // A mall opened here is left for the lobby; one that was open before only loses the
            // offer window.
            if (!wasOpen)
                HallMallState.ReturnToLobby();
            else if (HallMallAwardState.IsInstanceActive)
                HallMallAwardState.GoBack();
        }
    }

    /// <summary>
    /// An offer made up on the client, with the item's id as its MallId. Its time on the shelf runs
    /// from 10000 seconds before now to 10000 after.
    /// </summary>
    static MallGoods _CreateMallGoods(uint id) => new()
    {
        MallId = id,
        IsMallGoods = true,
        GoodsData = GoodsData.Create(id, 0)!,
        MallGoodsData = new CSDTMallGoodsData
        {
            MallGoods = new MallGoodsData { ShowBeginTime = Util.GetSvrUtcTime() - OnShelf, ShowEndTime = Util.GetSvrUtcTime() + OnShelf },
        },
    };
}
