namespace Mirevo.LocalServer.Routing;

/// <summary>A part of the game that answers its own requests.</summary>
abstract class Feature
{
    public abstract void Register(Router router);

    /// <summary>Adds what the client must know from the start.</summary>
    public virtual void FillLogin(Account account, CSRspLogin login) { }

    /// <summary>Notifies of what the login reply has no place for.</summary>
    public virtual void AfterLogin(Account account) { }

    /// <summary>
    /// Hands over by mail what the player has earned and not collected, if <see cref="DayChanged"/> is about to forget it. In the record it
    /// is still the day that ends.
    /// </summary>
    public virtual void DayEnds(Account account, bool isNewWeek) { }

    /// <summary>Begins its part of a new day, inside a change of the account.</summary>
    public virtual void DayChanged(Account account, bool isNewWeek) { }

    /// <summary>Adds to what a client hears that is online when a day begins.</summary>
    public virtual void FillNewDay(Account account, CSNtfPassDayBody news) { }

    /// <summary>The same for a week.</summary>
    public virtual void FillNewWeek(Account account, CSNtfPassWeekBody news) { }

    /// <summary>Goes on with what a new day has ended, for a client that is online. It has heard of the day.</summary>
    public virtual void DayBegan(Account account) { }

    /// <summary>The player's account is about to be deleted.</summary>
    public virtual void Forget(Account account) { }

    /// <summary>Called every second.</summary>
    public virtual void Tick() { }

    /// <summary>Counts a match, inside a change of the account.</summary>
    public virtual void MatchEnded(Account account, PlayedMatch match) { }
}
