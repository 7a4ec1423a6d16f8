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

    readonly MatchContent content;
    readonly ModeRules mode;
    readonly MatchState state;
    readonly PlayerState self;
    readonly BotGrade grade;
    readonly BoardJudge judge;
    readonly TrialBoard trial;
    readonly Rehearsal rehearsal;
    readonly ItemTaste taste;
    readonly int greed;
    readonly int attention;
    BotPlan plan;
    int latestTurn;

    // It expects to lose this round's fight as things stand.
    bool isBehind;
    RandomStream random;

    public Bot(MatchRules match, int seat, BotGrade grade = BotGrade.Normal)
    {
        content = match.Content;
        mode = match.Mode;
        state = match.State;
        self = state.Players[seat];
        this.grade = grade;
        random = new RandomStream(state.Seed, RandomUse.Bot, player: seat);
        judge = new BoardJudge(content, state.Kinships, grade, ref random);
        trial = new TrialBoard(judge);
        rehearsal = new Rehearsal(match, self);
        taste = new ItemTaste(content);
        attention = grade switch
        {
            BotGrade.Gentle => content.Rivals.Gentle,
            BotGrade.Modest => match.Setup.Seats[seat].Attention,
            _ => RivalTable.All,
        };
        greed = 60 + random.Next(51);
        plan = Choose(match.Setup.Seats[seat].Plan);
        Plan = plan.Name;
    }

    /// <summary>Name of the plan that it began with.</summary>
    public string Plan { get; }

    /// <summary>The seat belongs to a person, who may look on and come back.</summary>
    bool IsStandIn => self.ControlUid.Length > 0;

    /// <summary>Its line-up depends on what the opponent shows.</summary>
    public bool Rehearses => grade == BotGrade.Strong;

    /// <summary>A whole turn in the build phase.</summary>
    public IEnumerable<Command> Think()
    {
        foreach (var item in self.Ground.ToArray())
            if (!item.IsEmpty)
                yield return new Command(CommandKind.PickItem, item.Item.Handle);
        foreach (var offer in self.Picks.ToArray()) // a hurried match adds more meanwhile
        {
            if (offer.Picked >= 0)
                continue;
            yield return Command.Pick(offer.Round, offer.Forced >= 0 ? offer.Forced : random.Next(offer.Targets.Length));
        }

        // Somebody else played until now: what is there decides, not what it would have made of the first shops.
        var takesOver = state.Round - latestTurn > 1;
        latestTurn = state.Round;
        if (takesOver)
            plan = Fitting();
        if (Collects > 0 && CountStars() >= plan.Stars)
            plan = content.Plans[0];
        if (grade != BotGrade.Gentle && (takesOver || state.Round is 6 or 11 or 17))
        {
            judge.Commit(Pieces().Select(piece => piece.Id), plan.Synergies, plan.Devotion);
            best = null;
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
            if (self.Board[y * PlayerState.BoardColumns + x]?.Handle != handle)
                yield return Command.MoveToBoard(handle, x, y);
        foreach (var piece in self.Board.ToArray())
        {
            if (piece is null or { IsShadow: true } || formation.Any(place => place.Handle == piece.Handle))
                continue;
            if (Array.IndexOf(self.Bench, null) is >= 0 and var slot)
                yield return Command.MoveToBench(piece.Handle, slot);
        }
    }

    BotPlan Choose(string name)
    {
        if (grade == BotGrade.Gentle)
            return content.Plans[0];
        var drawn = random.Next(content.Plans.Sum(plan => plan.WeightFor(grade)));
        return Array.Find(content.Plans, plan => plan.Name == name) ?? content.Plans.First(plan => (drawn -= plan.WeightFor(grade)) < 0);
    }

    /// <summary>The plan that would have come to such a level and so much gold by now.</summary>
    BotPlan Fitting() => content.Plans.MinBy(plan =>
        LevelsForGold * Math.Abs(plan.Levels.At(state.Round) - self.Level) + Math.Abs(plan.Savings.At(state.Round) - self.Gold))!;

    IEnumerable<Command> Trade()
    {
        if (grade != BotGrade.Gentle && state.Round >= SellsFrom)
            foreach (var piece in self.Bench.OfType<Piece>().OrderBy(MissedStars).ToArray())
                if ((piece.BoughtByBot && MissedStars(piece) == 0 || FreeSlots() < SlotsForCopies) && !HasFuture(piece.Id))
                    yield return Command.Sell(piece.Handle);
        foreach (var command in Buy())
            yield return command;
        isBehind = grade == BotGrade.Strong && rehearsal.IsPossible && rehearsal.Try(Formation()) < 0;
        while (WantsLevel())
            yield return new Command(CommandKind.BuyExperience);
        foreach (var item in self.Warehouse.ToArray())
        {
            if (item.IsEmpty || !content.Equipment[item.Id].IsConsumable)
                continue;
            yield return new Command(CommandKind.ConsumeItem, item.Handle);
            foreach (var command in Buy())
                yield return command;
        }
        while (state.Round >= RefreshFrom && NextRefresh() is { } refresh)
        {
            var before = (self.Gold, self.Tokens, self.FreeRefreshes);
            yield return new Command(refresh);
            if ((self.Gold, self.Tokens, self.FreeRefreshes) == before)
                break;
            foreach (var command in Buy())
                yield return command;
        }
        // What it can't pay now it will in the next round.
        if (grade != BotGrade.Gentle && self.Shop.OfType<Piece>().Any(offer => Completes(offer.Id)))
            yield return new Command(CommandKind.LockShop, 1);
    }

    /// <summary>Whoever lets the computer play finds all grown pieces again, as long as there is room.</summary>
    int MissedStars(Piece piece) => IsStandIn ? content.Characters[piece.Id].Star - 1 : 0;

    /// <summary>How it looks for more in the shop, if that is worth the price.</summary>
    CommandKind? NextRefresh() => self.FreeRefreshes > 0 || self.Gold - mode.RefreshCost >= Savings() ? CommandKind.RefreshShop
        : PaysWithTokens() ? CommandKind.RefreshShopWithMoney : null;

    /// <summary>
    /// The gold is gone, and a hero lacks its last copy: the shop can be locked, or something sold for it. A person's tokens stay.
    /// </summary>
    bool PaysWithTokens() => !IsStandIn && self.Gold < mode.RefreshCost && self.PaidRefreshes > 0 && self.TokenRefreshCost > 0
        && self.TokenRefreshCost * LooksInPurse <= self.Tokens && Pieces().Any(piece => Completes(piece.Id));

    // Gold that earns interest, the more the later; not when the own hit points run out.
    int Savings()
    {
        if (grade == BotGrade.Gentle)
            return 0;
        var aim = plan.Savings.At(state.Round) * greed / 100;
        if (isBehind)
            aim /= 2;
        return self.Hp * 100 < self.MaxHp * 25 ? 0 : self.Hp * 100 < self.MaxHp * 45 ? Math.Min(aim, 20) : aim;
    }

    bool WantsLevel()
    {
        if (mode.ExperienceGain == 0 || self.Level >= mode.HighestLevel || self.Gold < mode.ExperienceCost)
            return false;
        return self.Level < plan.Levels.At(state.Round) || self.Gold - mode.ExperienceCost >= Savings() + plan.Spare;
    }

    IEnumerable<Piece> Pieces() => self.Board.Concat(self.Bench).OfType<Piece>().Where(piece => !piece.IsShadow);
}
