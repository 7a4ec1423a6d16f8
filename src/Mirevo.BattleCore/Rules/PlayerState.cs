namespace Mirevo.BattleCore;

/// <summary>Everything that a match knows about one player. Only the rules change it.</summary>
public sealed class PlayerState(int index)
{
    public const int BoardColumns = 8;
    public const int BoardRows = 4;
    public const int BenchSlots = 8;
    public const int WarehouseSlots = 32;
    public const int GroundSlots = 32;

    /// <summary>Place in the match, from 0 without gaps; also the seat that sends this player's commands.</summary>
    public int Index { get; } = index;

    /// <summary>User id of the person who plays; empty for a computer player.</summary>
    public string ControlUid { get; init; } = "";

    public int Team { get; init; }

    // Pieces and items

    /// <summary>Own half of the board, row by row: column x of row y is entry y × 8 + x.</summary>
    public Piece?[] Board { get; } = new Piece?[BoardColumns * BoardRows];

    public Piece?[] Bench { get; } = new Piece?[BenchSlots];

    public Piece?[] Shop { get; internal set; } = [];

    public Item[] Warehouse { get; } = new Item[WarehouseSlots];

    public GroundItem[] Ground { get; } = new GroundItem[GroundSlots];

    /// <summary>Handles of board pieces above the limit, latest arrival first.</summary>
    public List<int> NeedRetrieve { get; } = [];

    /// <summary>Share slots of the team mode; empty in others.</summary>
    public ShareSlot[] ShareSlots { get; internal set; } = [];

    /// <summary>Piece ids that the teammate asked for.</summary>
    public List<int> ShareRequests { get; } = [];

    public List<PickOffer> Picks { get; } = [];

    /// <summary>Handles of pieces that came by themselves, through a synergy.</summary>
    public List<int> Fished { get; } = [];

    // Standing

    public int Hp { get; internal set; }

    public int MaxHp { get; internal set; }

    /// <summary>Percent of a lost fight's damage that the latest line-up spares the player.</summary>
    public int Guard { get; internal set; }

    /// <summary>Place, 0 being the first.</summary>
    public int Rank { get; internal set; }

    public bool IsDead { get; internal set; }

    /// <summary>Has given up, or voted for the team to do so.</summary>
    public bool Surrendered { get; internal set; }

    /// <summary>Won't come back. Beside a teammate who stays, the computer plays on.</summary>
    public bool HasLeft { get; internal set; }

    /// <summary>The teammate has proposed to give up.</summary>
    public bool TeamSurrendering { get; internal set; }

    /// <summary>Steps left to answer the teammate's proposal.</summary>
    public int SurrenderSteps { get; internal set; }

    /// <summary>Steps that the player stayed in the match.</summary>
    public int AliveSteps { get; internal set; }

    public int AliveRounds { get; internal set; }

    /// <summary>What the player had left when it fell.</summary>
    public int ItemsAtDeath { get; internal set; }

    public int GoldAtDeath { get; internal set; }

    // Level and gold

    public int Level { get; internal set; }

    public int Experience { get; internal set; }

    /// <summary>Experience that the next level takes; at the highest level equal to <see cref="Experience"/>.</summary>
    public int MaxExperience { get; internal set; }

    public int Gold { get; internal set; }

    /// <summary>Parts of the latest round income.</summary>
    public int Interest { get; internal set; }

    public int BaseGold { get; internal set; }

    public int WinningGold { get; internal set; }

    public int WinStreakGold { get; internal set; }

    public int LossStreakGold { get; internal set; }

    // Fights

    /// <summary>Index of this round's opponent; −1 in creep rounds.</summary>
    public int Enemy { get; internal set; } = -1;

    /// <summary>The opponent is a copy of a player who fights elsewhere this round.</summary>
    public bool IsMirrorEnemy { get; internal set; }

    public bool IsHome { get; internal set; }

    /// <summary>Home fights so far; the lower one of a pair is at home.</summary>
    public int HomeFights { get; internal set; }

    public int Wins { get; internal set; }

    public int Losses { get; internal set; }

    public int Draws { get; internal set; }

    public int WinStreak { get; internal set; }

    public int LossStreak { get; internal set; }

    /// <summary>Length of the own win streak that the last fight ended.</summary>
    public int BrokenWinStreak { get; internal set; }

    /// <summary>One entry per round, in order.</summary>
    public List<FightOutcome> Outcomes { get; } = [];

    public List<LineupBuff> LineupBuffs { get; } = [];

    public List<LineupPiece> Lineup { get; } = [];

    // Settings and presence

    public bool ShopLocked { get; internal set; }

    public bool AutoUpgrade { get; internal set; } = true;

    public bool AutoFormation { get; internal set; }

    /// <summary>The computer plays this seat.</summary>
    public bool Trusteeship { get; internal set; }

    public bool IsOnline { get; internal set; } = true;

    /// <summary>Steps until the player may pause the match again.</summary>
    public int SuspendCooldownSteps { get; internal set; }

    // Gamble rules

    public int Tokens { get; internal set; }

    public int InitialTokens { get; internal set; }

    /// <summary>Tokens that the present rank would win.</summary>
    public int TokensToWin { get; internal set; }

    public int TicketPaid { get; internal set; }

    /// <summary>Price of the next refresh that is paid with tokens.</summary>
    public int TokenRefreshCost { get; internal set; }

    public int FreeRefreshes { get; internal set; }

    public int PaidRefreshes { get; internal set; }

    // What happened so far

    public List<ShopOffer> ShopHistory { get; } = [];

    public List<GoldChange> GoldHistory { get; } = [];

    public List<SoldPiece> Sold { get; } = [];

    public List<CraftedItem> Crafted { get; } = [];

    public List<Upgrade> Upgrades { get; } = [];

    public List<BrokenStreak> BrokenStreaks { get; } = [];

    /// <summary>The player's bench, board or shop piece with that handle and its place.</summary>
    public Piece? Find(int handle, out Cell cell)
    {
        if (handle != 0)
        {
            for (var i = 0; i < Bench.Length; i++)
                if (Bench[i]?.Handle == handle)
                    return Found(Bench[i], Cell.Bench(i), out cell);
            for (var i = 0; i < Board.Length; i++)
                if (Board[i]?.Handle == handle)
                    return Found(Board[i], Cell.Board(i % BoardColumns, i / BoardColumns), out cell);
            for (var i = 0; i < Shop.Length; i++)
                if (Shop[i]?.Handle == handle)
                    return Found(Shop[i], new Cell(Area.Shop, i), out cell);
        }
        cell = Cell.None;
        return null;
    }

    static Piece? Found(Piece? piece, Cell at, out Cell cell)
    {
        cell = at;
        return piece;
    }
}
