namespace Mirevo.LocalServer.Routing;

/// <summary>A part of the game that answers its own requests.</summary>
abstract class Feature
{
    public abstract void Register(Router router);

    /// <summary>Adds what the client must know from the start.</summary>
    public virtual void FillLogin(Account account, CSRspLogin login) { }

    /// <summary>Notifies of what the login reply has no place for.</summary>
    public virtual void AfterLogin(Account account) { }

    /// <summary>Begins its part of a new day, inside a change of the account.</summary>
    public virtual void DayChanged(Account account, bool isNewWeek) { }

    /// <summary>Counts a match that was played to its end, inside a change of the account.</summary>
    /// <param name="rank">0 is the first place.</param>
    public virtual void MatchEnded(Account account, PVPMODE mode, int rank) { }
}
