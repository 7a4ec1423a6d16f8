using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Lays pieces out. Only in matches inside the process.</summary>
public class ChessmanDataSet : IDateSet
{
    /// <summary>Counted from 0.</summary>
    public uint PlayerId = 1;

    public ChessmanCardState SetState;
    public List<GuideCardConfig> Cards = [];

    public IEnumerator Action()
    {
        if (BattleWorld.instance?.cppCoreDefine?.frameProcessor is not LocalFrameProcessor { localServer: { swigCPtr: not 0 } server })
            yield break;
        if (BattleLogicHelper.GetPlayer(PlayerId) is { } player)
            foreach (var card in Cards)
                if (BattleRows.EntityIdToChessIdMap.TryGetValue(card.EntityResId, out var piece))
                {
                    Lay(server, (int)player.ID, (int)piece, card);
                    yield return null;
                }
        yield return null;
    }

    void Lay(ILocalServer server, int player, int piece, GuideCardConfig card)
    {
        switch (SetState)
        {
            case ChessmanCardState.InShop: server.setShopContent(player, piece, card.PosX); break;
            case ChessmanCardState.OnHand: server.addChessToBag(player, piece, card.PosX); break;
            case ChessmanCardState.InBattle: server.addChessToMap(player, piece, card.PosX, card.PosY); break;
        }
    }
}
