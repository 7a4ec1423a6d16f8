namespace Mirevo.Desktop.Tests.Battle;

/// <summary>Plays a seat through its controller, simply but with every kind of everyday command.</summary>
sealed class TestPlayer(TestClient client)
{
    /// <summary>What there was a chance to do so far.</summary>
    public HashSet<string> Done { get; } = [];

    /// <summary>One turn of the build phase. Nothing waits for an answer; call again after the next frames.</summary>
    public void Play()
    {
        var (self, own) = (client.Self, client.Own);
        if (self.is_dead)
            return;
        foreach (var item in self.ground_items)
            Do("pick", () => own.req_PickItem(item.equip_handle));
        foreach (var offer in self.n_pick_n_vec)
            if (offer.picked.Count == 0)
                Do("offer", () => own.req_PickNpickN((int)offer.round, 0));
        UseItems(self, own);

        var bench = self.current_bag[0].Where(piece => piece.handle != 0).ToArray();
        var fielded = self.current_formation.Sum(row => row.Count(piece => piece.handle != 0));
        for (var i = 0; i < bench.Length && fielded < self.current_level; i++, fielded++)
            Do("field", () => Field(bench[i].handle));
        if (bench.Length == 8)
            Do("sell", () => own.req_SellChess(bench[7].handle));
        if (bench.Length < 8 && self.shop_contents.FirstOrDefault(piece => piece.handle != 0) is { swigCPtr: not 0 } offered)
            Do("buy", () => own.req_BuyChess(offered.handle));
        if (self.current_gold < 8)
            return;
        if (client.Game.currentRound % 2 == 0)
            Do("refresh", own.req_RefeshShop);
        else
            Do("learn", own.req_BuyExp);
    }

    void UseItems(PlayerPresentation self, IClientCallbackPlayerController own)
    {
        using var known = MVClientExporterModule.queryEquipConsturctInfo(BattleContent.Handle, self.bag_items);
        if (known.CanConstructs.Count > 0)
        {
            Do("craft", () => own.req_CraftItem(known.CanConstructs[0].targetId, known.CanConstructs[0].using_equip_handles));
            return;
        }
        var fighter = self.current_formation.SelectMany(row => row).FirstOrDefault(piece => piece.handle != 0);
        if (fighter.swigCPtr == 0 || self.bag_items.Count < 2)
            return;
        Do("equip", () => own.req_UseEquipment(fighter.handle, self.bag_items[0].equip_handle));
    }

    void Field(uint handle)
    {
        for (byte y = 0; y < 4; y++)
        {
            for (byte x = 0; x < 8; x++)
            {
                if (client.Self.current_formation[y][x].handle != 0)
                    continue;
                client.Own.req_MoveCharacterToMap(handle, x, y);
                return;
            }
        }
    }

    void Do(string what, Action command)
    {
        Done.Add(what);
        command();
    }
}
