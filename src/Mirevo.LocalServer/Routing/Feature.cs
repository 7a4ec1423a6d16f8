namespace Mirevo.LocalServer.Routing;

/// <summary>A part of the game that answers its own requests.</summary>
abstract class Feature
{
    public abstract void Register(Router router);

    /// <summary>Adds what the client must know from the start.</summary>
    public virtual void FillLogin(Account account, CSRspLogin login) { }

    /// <summary>
    /// Adds what changes with the days. Whoever is online when one begins hears the same as somebody who logs in then. Inside a change of
    /// the account.
    /// </summary>
    public virtual void FillDay(Account account, CSRspLogin today) { }

    /// <summary>Notifies of what the login reply has no place for.</summary>
    public virtual void AfterLogin(Account account) { }

    /// <summary>The same for what changes with the days: after a login, and when a day has begun.</summary>
    /// <param name="isNewWeek">It has begun while the player was online.</param>
    public virtual void TellDay(Account account, bool isNewWeek) { }

    /// <summary>
    /// Hands over by mail what the player has earned and not collected, if <see cref="DayChanged"/> is about to forget it. In the record it
    /// is still the day that ends.
    /// </summary>
    public virtual void DayEnds(Account account, bool isNewWeek) { }

    /// <summary>Begins its part of a new day, inside a change of the account.</summary>
    public virtual void DayChanged(Account account, bool isNewWeek) { }

    /// <summary>The player's account is about to be deleted.</summary>
    public virtual void Forget(Account account) { }

    /// <summary>Called every second.</summary>
    public virtual void Tick() { }

    /// <summary>Counts a match, inside a change of the account.</summary>
    public virtual void MatchEnded(Account account, PlayedMatch match) { }
}
