namespace Mirevo.BattleCore.Tests;

public class CommandTests
{
    const int Kettleburn = 110011;
    const int Knife = 6001;
    const int Helm = 6002;
    const int Sabre = 6011;

    [Fact]
    public void WhateverIsSentNothingIsLostOrDoubled()
    {
        Parallel.For(0, 50, seed =>
        {
            var random = new Random(seed);
            var mode = new[] { "Normal001", "Normal056", "Melee44" }[seed % 3];
            var match = Given.Match(mode, people: 8, seed, cheats: false, custom: seed % 2 == 0);
            var copies = Copies(match);
            for (var i = 0; i < 5000 && match.Result is null; i++)
            {
                if (random.Next(60) == 0)
                    match.NextPhase();
                var seat = random.Next(8);
                match.Apply(seat, Anything(match, random.Next(6) == 0 ? random.Next(8) : seat, random));
                match.Happenings.Clear();
                if (i % 4 == 0)
                    Check(match, copies);
            }
        });
    }

    [Fact]
    public void ARefusedCommandChangesNothing()
    {
        var match = Given.Match(people: 2);
        var player = match.State.Players[0];
        var piece = match.Piece(0, Kettleburn);
        var other = match.Piece(1, Kettleburn);
        int knife = match.Item(0, Knife), helm = match.Item(0, Helm), foreign = match.Item(1, Knife);
        var offer = player.Shop[0]!.Handle;
        match.Happenings.Clear();

        (string Why, Command Command)[] refused =
        [
            ("no such piece", Command.Buy(9999)),
            ("own piece is no offer", Command.Buy(piece)),
            ("another player's offer", Command.Buy(match.State.Players[1].Shop[0]!.Handle)),
            ("another player's piece", Command.MoveToBoard(other, 0, 0)),
            ("another player's piece", Command.Sell(other)),
            ("off the board", Command.MoveToBoard(piece, 8, 0)),
            ("in the enemy's half", Command.MoveToBoard(piece, 0, 4)),
            ("no such slot", Command.MoveToBench(piece, 8)),
            ("negative slot", Command.MoveToBench(piece, -1)),
            ("an offer cannot be moved", Command.MoveToBench(offer, 0)),
            ("an offer cannot be sold", Command.Sell(offer)),
            ("an offer wears nothing", Command.Equip(offer, knife)),
            ("another player's item", Command.Equip(piece, foreign)),
            ("empty slots have no handle", Command.Equip(piece, 0)),
            ("one item used twice", Command.Craft(Sabre, knife, knife)),
            ("wrong materials", Command.Craft(6016, knife, helm)),
            ("a basic item has no recipe", Command.Craft(Knife)),
            ("another player's material", Command.Craft(Sabre, foreign, helm)),
            ("no such offer", Command.Pick(1, 0)),
            ("no consumable", new Command(CommandKind.ConsumeItem, knife)),
            ("too few copies", new Command(CommandKind.UpgradePiece, piece)),
            ("too early", new Command(CommandKind.Surrender, 1)),
            ("no custom room", new Command(CommandKind.Suspend)),
            ("no team", new Command(CommandKind.GiveItemToTeammate, knife)),
            ("shops are the rules' own", new Command(CommandKind.ModifyShop, 0, Kettleburn)),
        ];
        var before = Picture(match);
        foreach (var (why, command) in refused)
        {
            Assert.False(match.Apply(0, command), why);
            Assert.True(before == Picture(match) && match.Happenings.Count == 0, why);
        }
    }

    [Fact]
    public void OnceFrozenTheBoardStaysAsItIs()
    {
        var match = Given.Match();
        int onBoard = match.Piece(0, Kettleburn), onBench = match.Piece(0, 110021);
        int knife = match.Item(0, Knife), worn = match.Item(0, Knife);
        Assert.True(match.Apply(0, Command.MoveToBoard(onBoard, 3, 3)));
        Assert.True(match.Apply(0, Command.Equip(onBoard, worn)));
        match.NextPhase();

        Assert.False(match.Apply(0, new Command(CommandKind.TakeOffItem, worn)));
        Assert.False(match.Apply(0, Command.MoveToBench(onBoard, 5)));
        Assert.False(match.Apply(0, Command.MoveToBoard(onBench, 3, 3)));
        Assert.False(match.Apply(0, Command.Sell(onBoard)));
        Assert.False(match.Apply(0, Command.Equip(onBoard, knife)));
        Assert.True(match.Apply(0, Command.Equip(onBench, knife)));
        Assert.True(match.Apply(0, Command.MoveToBench(onBench, 5)));
        Assert.True(match.Apply(0, Command.Sell(onBench)));
        Assert.Contains(match.State.Players[0].Warehouse, item => item.Handle == knife);
    }

    [Fact]
    public void NobodyCombinesCardsOnCredit()
    {
        var match = Given.Match();
        var player = match.State.Players[0];
        for (var slot = 0; slot < 3; slot++)
            match.Apply(0, Command.Cheat(CheatCode.SetShopSlot, 0, Kettleburn, slot));
        match.Purse.Change(player, 2 - player.Gold, GoldReason.BuyPiece);
        Assert.False(match.Apply(0, new Command(CommandKind.UpgradePiece, player.Shop[0]!.Handle)));
        Assert.Equal(2, player.Gold);
    }

    [Fact]
    public void TestCommandsNeedTheirSwitch()
    {
        var match = Given.Match(cheats: false, people: 2);
        foreach (var code in Enum.GetValues<CheatCode>())
            Assert.False(match.Apply(0, Command.Cheat(code, 0, 1)), code.ToString());

        var lesson = Given.Match("guide08", cheats: false);
        Assert.True(lesson.Apply(0, Command.Cheat(CheatCode.AddGold, 0, 10)));
        Assert.False(lesson.Apply(0, Command.Cheat(CheatCode.AddItem, 0, Knife)));
        Assert.True(lesson.Apply(0, Command.Cheat(CheatCode.SetRound, 0, 4)));
        Assert.Equal(5, lesson.State.Round);
    }

    static void Check(MatchRules match, SortedDictionary<int, int> copies)
    {
        Assert.Equal(copies, Copies(match));
        var handles = new HashSet<int>();
        foreach (var player in match.State.Players)
        {
            Assert.InRange(player.Gold, 0, match.Mode.MaxGold);
            var pieces = player.Board.Concat(player.Bench).Concat(player.Shop).OfType<Piece>().ToArray();
            foreach (var handle in pieces.Select(piece => piece.Handle).Concat(ItemsOf(player).Select(item => item.Handle)))
                Assert.True(handles.Add(handle), $"Handle {handle} is there twice.");
            var fielded = player.Board.Count(piece => piece is { IsShadow: false });
            Assert.True(match.State.Phase != RoundPhase.PrepareBattle || fielded <= player.Level);
        }
    }

    static Item[] ItemsOf(PlayerState player)
    {
        var worn = player.Bench.Concat(player.Board).Where(piece => piece is { IsShadow: false }).SelectMany(piece => piece!.Items);
        return [.. player.Warehouse.Concat(player.Ground.Select(item => item.Item)).Concat(worn).Where(item => !item.IsEmpty)];
    }

    // Copies of each hero in the pool, in shops and in pieces; a match can neither make nor lose any.
    static SortedDictionary<int, int> Copies(MatchRules match)
    {
        var copies = new SortedDictionary<int, int>(match.State.Pool.Left.ToDictionary());
        foreach (var piece in match.State.Players.SelectMany(player => player.Board.Concat(player.Bench).Concat(player.Shop)))
            if (piece is { IsShadow: false })
                copies[match.Content.Characters[piece.Id].BaseId] += match.CopiesOf(piece.Id);
        return copies;
    }

    // Mostly numbers that mean something to the player, in places where they may or may not belong.
    static Command Anything(MatchRules match, int seat, Random random)
    {
        var player = match.State.Players[seat];
        var pieces = player.Bench.Concat(player.Board).OfType<Piece>().ToArray();
        var items = ItemsOf(player);
        var kind = (CommandKind)random.Next(1, 37);
        if (kind == CommandKind.Surrender && random.Next(500) != 0)
            kind = CommandKind.BuyPiece;
        if (kind is CommandKind.HeartBeat or CommandKind.SendRecommendList)
            kind = CommandKind.MovePieceToBoard;
        var craft = kind == CommandKind.CraftItem ? RuleFunctions.Recipes(match.Content, items).FirstOrDefault() : default;
        return new Command(kind, craft.Id > 0 ? craft.Id : Number(), Number(), Number()) { List = craft.Handles ?? [Number(), Number()] };

        int Number() => random.Next(6) switch
        {
            0 or 1 when pieces.Length > 0 => pieces[random.Next(pieces.Length)].Handle,
            2 when items.Length > 0 => items[random.Next(items.Length)].Handle,
            3 when player.Shop.Length > 0 => player.Shop[random.Next(player.Shop.Length)]?.Handle ?? 0,
            _ => random.Next(-1, 9),
        };
    }

    static string Picture(MatchRules match)
    {
        return string.Join('\n', match.State.Players.Select(Player));

        static string Player(PlayerState player) =>
            $"{player.Gold} {player.Level} {player.Experience} {player.ShopLocked} "
            + string.Join(',', player.Board.Concat(player.Bench).Concat(player.Shop).Select(Piece))
            + string.Join(',', player.Warehouse) + string.Join(',', player.Ground);

        static string Piece(Piece? piece) => piece is null ? "-" : $"{piece.Handle}:{string.Join('/', piece.Items)}";
    }
}
