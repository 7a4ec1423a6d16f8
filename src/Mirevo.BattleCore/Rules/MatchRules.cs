namespace Mirevo.BattleCore;

/// <summary>
/// Runs one match: takes the players' commands, checks them, and moves the phases on. Whoever hosts the match calls
/// <see cref="Step"/> every 33.2 ms and reports <see cref="State"/> and <see cref="Happenings"/> to the clients.
/// </summary>
public sealed partial class MatchRules
{
    /// <summary>For who is there but still loads, and for who isn't there.</summary>
    static readonly int _longestWait = MatchClock.StepsOf(120_000), _longestAbsence = MatchClock.StepsOf(10_000);

    readonly Pairings _pairings;
    readonly BattleRules _battles;
    readonly bool[] _isReady;
    readonly bool[] _isDone;
    readonly int[] _awaySteps;
    int _handles;

    public MatchRules(MatchContent content, MatchSetup setup)
    {
        Content = content;
        Setup = setup;
        var deal = new MatchDeal(content, setup);
        var isTeamMode = setup.Rules.GameMode == GameMode.Double;
        Gamble = new GambleRules(this);
        State = new MatchState
        {
            Seed = setup.Seed,
            Mode = Gamble.Script is null ? setup.Rules.GameMode : GameMode.Gamble,
            Players = [.. setup.Seats.Select((seat, i) => new PlayerState(i) { ControlUid = seat.Uid, Team = isTeamMode ? seat.Team : i })],
            Pool = deal.Pool(),
            OrangeCards = deal.OrangeCards,
            Kinships = deal.Kinships,
            OneForThree = deal.OneForThree,
            RefereesOnline = new bool[setup.Referees],
        };
        _isReady = [.. setup.Seats.Select(seat => seat.IsBot)];
        _isDone = new bool[setup.Seats.Count];
        _awaySteps = new int[setup.Seats.Count];

        Recorder = new Recorder(this);
        Purse = new Purse(this);
        Pieces = new PieceRules(this);
        StarUps = new StarUps(this);
        Items = new ItemRules(this);
        Drops = new DropRules(this);
        Gifts = new SynergyGifts(this);
        Shops = new ShopRules(this);
        Teams = new TeamRules(this);
        Standings = new Standings(this);
        _pairings = new Pairings(this);
        _battles = new BattleRules(this);

        Standings.Start();
        Gamble.Start();
        foreach (var player in State.Players)
        {
            Purse.Start(player);
            player.Shop = new Piece?[Mode.ShopSlots];
            player.ShareSlots = new ShareSlot[Mode.ShareSlots];
        }
        Enter(RoundPhase.WaitingForPlayers, _longestWait);
        CheckReady(); // the first report says when the round begins
    }

    public MatchContent Content { get; }

    public MatchSetup Setup { get; }

    public ModeRules Mode => Setup.Rules;

    public MatchState State { get; }

    /// <summary>What happened since the list was last cleared, in order. The host clears it after reporting.</summary>
    public List<Happening> Happenings { get; } = [];

    /// <summary>Places and line-ups once the match is over; null before.</summary>
    public MatchResult? Result { get; private set; }

    /// <summary>The values of the gamble rules; null in a match without them.</summary>
    public GambleScript? GambleValues => Gamble.Script;

    internal Purse Purse { get; }

    internal PieceRules Pieces { get; }

    internal StarUps StarUps { get; }

    internal ItemRules Items { get; }

    internal DropRules Drops { get; }

    internal SynergyGifts Gifts { get; }

    internal ShopRules Shops { get; }

    internal TeamRules Teams { get; }

    internal GambleRules Gamble { get; }

    internal Standings Standings { get; }

    internal Recorder Recorder { get; }

    /// <summary>Line-ups can be changed only before they are frozen.</summary>
    internal bool CanTouchBoard => State.Phase == RoundPhase.BuildFormation;

    /// <summary>
    /// A player's client has loaded the match. The first round begins when all have who are there, or after two minutes.
    /// </summary>
    public void SetReady(int seat)
    {
        if (_isReady[seat])
            return;
        _isReady[seat] = true;
        CheckReady();
    }

    public void SetOnline(int seat, bool online)
    {
        State.Players[seat].IsOnline = online;
        // Who comes back late is still played by the computer until the first own command.
        if (online && _awaySteps[seat] < Mode.TeamOfflineTime)
            _awaySteps[seat] = 0;
    }

    /// <summary>Who has gone for good gives up, unless a teammate plays on.</summary>
    public void Leave(int seat)
    {
        State.Players[seat].HasLeft = true;
        DropAbandoned();
    }

    public void SetRefereeOnline(int referee, bool online) => State.RefereesOnline[referee] = online;

    /// <summary>The computer sends this seat's commands: it has nobody, asked for it, or its player has been away for long.</summary>
    public bool IsPlayedByComputer(int seat) =>
        Setup.Seats[seat].IsBot || State.Players[seat].Trusteeship || _awaySteps[seat] >= Mode.TeamOfflineTime;

    /// <summary>Whether a player may send commands for a seat: the own one, or that of a teammate who is away.</summary>
    public bool MayActFor(int player, int seat) =>
        player == seat || State.Players[player].Team == State.Players[seat].Team && !State.Players[seat].IsOnline;

    /// <summary>Log of the player's fight in the current round; empty outside the phases in which it may be seen.</summary>
    public ReadOnlyMemory<byte> FightLogOf(int seat) =>
        State.Phase is RoundPhase.PrepareBattle or RoundPhase.Battle or RoundPhase.AfterBattle ? _battles.LogOf(seat) : default;

    /// <summary>The player's rounds so far, one record each.</summary>
    public IReadOnlyList<RoundRecord> RecordsOf(int seat) => Recorder.Of(seat);

    /// <summary>Races and classes of a set of pieces with everything that is special in this match.</summary>
    public List<SynergyCount> SynergiesOf(IEnumerable<int> ids) =>
        RuleFunctions.Synergies(Content, ids.ToArray(), State.Kinships, State.OneForThree);

    internal int NextHandle() => ++_handles;

    internal void Tell(HappeningKind kind, PlayerState player, int a = 0, int b = 0) =>
        Happenings.Add(new Happening(kind, player.Index, a, b));

    /// <summary>Copies of the pool that a piece stands for.</summary>
    internal int CopiesOf(int id)
    {
        var copies = 1;
        for (var star = Content.Characters[id].Star; star > 1; star--)
            copies *= Mode.CopiesToUpgrade;
        return copies;
    }

    /// <summary>Takes all that a fallen player had; its pieces go back to the pool.</summary>
    internal void Clear(PlayerState player)
    {
        player.ItemsAtDeath = Items.CountOf(player);
        player.GoldAtDeath = player.Gold;
        Shops.Empty(player);
        foreach (var pieces in (Piece?[][])[player.Board, player.Bench])
        {
            foreach (var piece in pieces)
                if (piece is { IsShadow: false })
                    State.Pool.Return(piece.Id, CopiesOf(piece.Id));
            Array.Clear(pieces);
        }
        player.NeedRetrieve.Clear();
        Array.Clear(player.Warehouse);
        Array.Clear(player.Ground);
        player.AliveRounds = State.Round;
    }

    void CheckReady()
    {
        if (State.Phase == RoundPhase.WaitingForPlayers && !IsAnybodyAwaited())
            State.PhaseLength = Math.Min(State.PhaseLength, State.PhaseSteps + Mode.WaitingTime);
    }

    /// <summary>People who aren't there are awaited only as long as nobody else wants to begin.</summary>
    bool IsAnybodyAwaited()
    {
        var (isSomebodyReady, isSomebodyMissing) = (false, false);
        for (var seat = 0; seat < _isReady.Length; seat++)
            if (_isReady[seat])
                isSomebodyReady |= !Setup.Seats[seat].IsBot && State.Players[seat].IsOnline;
            else if (State.Players[seat].IsOnline || _awaySteps[seat] < _longestAbsence)
                return true;
            else
                isSomebodyMissing = true;
        return isSomebodyMissing && !isSomebodyReady;
    }
}
