namespace Mirevo.BattleCore;

/// <summary>
/// A computer player. It sees what a person at its seat sees and answers with the same commands. Each command is meant to be
/// carried out before the next one is asked for, so that it thinks on with what has become of it.
/// </summary>
public sealed partial class Bot
{
    const int RefreshFrom = 4;
    const int SellsFrom = 8;
    const int LevelsForGold = 10;

    // Tokens buy a look at the shop only if they would last for so many.
    const int LooksInPurse = 20;

    readonly MatchContent _content;
    readonly ModeRules _mode;
    readonly MatchState _state;
    readonly PlayerState _self;
    readonly BotGrade _grade;
    readonly BoardJudge _judge;
    readonly TrialBoard _trial;
    readonly Rehearsal _rehearsal;
    readonly ItemTaste _taste;
    readonly int _greed;
    readonly int _attention;
    BotPlan _plan;
    int _latestTurn;

    // It expects to lose this round's fight as things stand.
    bool _isBehind;
    RandomStream _random;

    public Bot(MatchRules match, int seat, BotGrade grade = BotGrade.Normal)
    {
        _content = match.Content;
        _mode = match.Mode;
        _state = match.State;
        _self = _state.Players[seat];
        _grade = grade;
        _random = new RandomStream(_state.Seed, RandomUse.Bot, player: seat);
        _judge = new BoardJudge(_content, _state.Kinships, grade, ref _random);
        _trial = new TrialBoard(_judge);
        _rehearsal = new Rehearsal(match, _self);
        _taste = new ItemTaste(_content);
        _attention = grade switch
        {
            BotGrade.Gentle => _content.Rivals.Gentle,
            BotGrade.Modest => match.Setup.Seats[seat].Attention,
            _ => RivalTable.All,
        };
        _greed = 60 + _random.Next(51);
        _plan = Choose(match.Setup.Seats[seat].Plan);
        Plan = _plan.Name;
    }

    /// <summary>Name of the plan that it began with.</summary>
    public string Plan { get; }

    /// <summary>The seat belongs to a person, who may look on and come back.</summary>
    bool IsStandIn => _self.ControlUid.Length > 0;

    /// <summary>Its line-up depends on what the opponent shows.</summary>
    public bool Rehearses => _grade == BotGrade.Strong;

    /// <summary>A whole turn in the build phase.</summary>
    public IEnumerable<Command> Think()
    {
        foreach (var item in _self.Ground.ToArray())
            if (!item.IsEmpty)
                yield return new Command(CommandKind.PickItem, item.Item.Handle);
        foreach (var offer in _self.Picks.ToArray()) // a hurried match adds more meanwhile
        {
            if (offer.Picked >= 0)
                continue;
            yield return Command.Pick(offer.Round, offer.Forced >= 0 ? offer.Forced : _random.Next(offer.Targets.Length));
        }

        // Somebody else played until now: what is there decides, not what it would have made of the first shops.
        var takesOver = _state.Round - _latestTurn > 1;
        _latestTurn = _state.Round;
        if (takesOver)
            _plan = Fitting();
        if (Collects > 0 && CountStars() >= _plan.Stars)
            _plan = _content.Plans[0];
        if (_grade != BotGrade.Gentle && (takesOver || _state.Round is 6 or 11 or 17))
        {
            _judge.Commit(Pieces().Select(piece => piece.Id), _plan.Synergies, _plan.Devotion);
            _best = null;
        }
        foreach (var command in Trade())
            yield return command;
        foreach (var command in Arrange())
            yield return command;
        foreach (var command in Equip())
            yield return command;
        foreach (var command in Help())
            yield return command;
    }

    /// <summary>A last look before the line-ups freeze: whatever the rules moved meanwhile is put right.</summary>
    public IEnumerable<Command> Arrange()
    {
        var formation = BestFormation();
        foreach (var (handle, x, y) in formation)
            if (_self.Board[y * PlayerState.BoardColumns + x]?.Handle != handle)
                yield return Command.MoveToBoard(handle, x, y);
        foreach (var piece in _self.Board.ToArray())
        {
            if (piece is null or { IsShadow: true } || formation.Any(place => place.Handle == piece.Handle))
                continue;
            if (Array.IndexOf(_self.Bench, null) is >= 0 and var slot)
                yield return Command.MoveToBench(piece.Handle, slot);
        }
    }

    BotPlan Choose(string name)
    {
        if (_grade == BotGrade.Gentle)
            return _content.Plans[0];
        var drawn = _random.Next(_content.Plans.Sum(plan => plan.WeightFor(_grade)));
        return Array.Find(_content.Plans, plan => plan.Name == name) ?? _content.Plans.First(plan => (drawn -= plan.WeightFor(_grade)) < 0);
    }

    /// <summary>The plan that would have come to such a level and so much gold by now.</summary>
    BotPlan Fitting() => _content.Plans.MinBy(plan =>
        LevelsForGold * Math.Abs(plan.Levels.At(_state.Round) - _self.Level) + Math.Abs(plan.Savings.At(_state.Round) - _self.Gold))!;

    IEnumerable<Command> Trade()
    {
        if (_grade != BotGrade.Gentle && _state.Round >= SellsFrom)
            foreach (var piece in _self.Bench.OfType<Piece>().OrderBy(MissedStars).ToArray())
                if ((piece.BoughtByBot && MissedStars(piece) == 0 || FreeSlots() < SlotsForCopies) && !HasFuture(piece.Id))
                    yield return Command.Sell(piece.Handle);
        foreach (var command in Buy())
            yield return command;
        _isBehind = _grade == BotGrade.Strong && _rehearsal.IsPossible && _rehearsal.Try(Formation()) < 0;
        while (WantsLevel())
            yield return new Command(CommandKind.BuyExperience);
        foreach (var item in _self.Warehouse.ToArray())
        {
            if (item.IsEmpty || !_content.Equipment[item.Id].IsConsumable)
                continue;
            yield return new Command(CommandKind.ConsumeItem, item.Handle);
            foreach (var command in Buy())
                yield return command;
        }
        while (_state.Round >= RefreshFrom && NextRefresh() is { } refresh)
        {
            var before = (_self.Gold, _self.Tokens, _self.FreeRefreshes);
            yield return new Command(refresh);
            if ((_self.Gold, _self.Tokens, _self.FreeRefreshes) == before)
                break;
            foreach (var command in Buy())
                yield return command;
        }
        // What it can't pay now it will in the next round.
        if (_grade != BotGrade.Gentle && _self.Shop.OfType<Piece>().Any(offer => Completes(offer.Id)))
            yield return new Command(CommandKind.LockShop, 1);
    }

    /// <summary>Whoever lets the computer play finds all grown pieces again, as long as there is room.</summary>
    int MissedStars(Piece piece) => IsStandIn ? _content.Characters[piece.Id].Star - 1 : 0;

    /// <summary>How it looks for more in the shop, if that is worth the price.</summary>
    CommandKind? NextRefresh() => _self.FreeRefreshes > 0 || _self.Gold - _mode.RefreshCost >= Savings() ? CommandKind.RefreshShop
        : PaysWithTokens() ? CommandKind.RefreshShopWithMoney : null;

    /// <summary>
    /// The gold is gone, and a hero lacks its last copy: the shop can be locked, or something sold for it. A person's tokens stay.
    /// </summary>
    bool PaysWithTokens() => !IsStandIn && _self.Gold < _mode.RefreshCost && _self.PaidRefreshes > 0 && _self.TokenRefreshCost > 0
        && _self.TokenRefreshCost * LooksInPurse <= _self.Tokens && Pieces().Any(piece => Completes(piece.Id));

    // Gold that earns interest, the more the later; not when the own hit points run out.
    int Savings()
    {
        if (_grade == BotGrade.Gentle)
            return 0;
        var aim = _plan.Savings.At(_state.Round) * _greed / 100;
        if (_isBehind)
            aim /= 2;
        return _self.Hp * 100 < _self.MaxHp * 25 ? 0 : _self.Hp * 100 < _self.MaxHp * 45 ? Math.Min(aim, 20) : aim;
    }

    bool WantsLevel()
    {
        if (_mode.ExperienceGain == 0 || _self.Level >= _mode.HighestLevel || _self.Gold < _mode.ExperienceCost)
            return false;
        return _self.Level < _plan.Levels.At(_state.Round) || _self.Gold - _mode.ExperienceCost >= Savings() + _plan.Spare;
    }

    IEnumerable<Piece> Pieces() => _self.Board.Concat(_self.Bench).OfType<Piece>().Where(piece => !piece.IsShadow);
}
