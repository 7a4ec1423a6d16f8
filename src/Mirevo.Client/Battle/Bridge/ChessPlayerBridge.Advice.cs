namespace Mirevo.Client.Battle;

public sealed partial class ChessPlayerBridge
{
    /// <summary>The question how the computer would arrange this player's pieces or items.</summary>
    /// <param name="positionSolution">Which proposal is wanted.</param>
    public AutoBattleCrossData GetAutoBattleCrossData(AutoBattleType autoBattleType, int positionSolution, int playerLevel)
    {
        var request = new AutoBattleCrossData
        {
            request_type = autoBattleType,
            play_count = playerLevel,
            is_battle = GameSettings.Instance.AutoBattleTrust,
            request_id = playerCPPCore.index,
            pos_choice = positionSolution,
        };
        foreach (var row in playerCPPCore.current_formation)
            foreach (var piece in row)
                if (piece.handle != 0 && (!piece.isDuoShadow || autoBattleType == AutoBattleType.position))
                    (piece.isDuoShadow ? request.share_chess_list : request.play_chess_list).Add([piece.handle, piece.id]);
        foreach (var piece in playerCPPCore.current_bag[0])
            if (piece.id != 0)
                request.hand_chess_list.Add([piece.handle, piece.id]);
        if (autoBattleType == AutoBattleType.equip)
            AddItems(request.equip_list);
        return request;
    }

    /// <summary>Those in the warehouse, then those that pieces wear.</summary>
    void AddItems(List<uint[]> items)
    {
        foreach (var item in playerCPPCore.bag_items)
            Add(item);
        foreach (var row in playerCPPCore.current_formation.Concat(playerCPPCore.current_bag))
            foreach (var piece in row)
                if (piece.handle != 0 && !piece.isDuoShadow)
                    foreach (var item in piece.equips)
                        Add(item);

        void Add(Equip item)
        {
            if (item.equip_handle != 0 && !EquipRows.CheckIsConsumable(item.id))
                items.Add([item.equip_handle, item.id]);
        }
    }
}
