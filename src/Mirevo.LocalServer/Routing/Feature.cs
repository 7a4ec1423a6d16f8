namespace Mirevo.LocalServer.Routing;

/// <summary>A part of the game that answers its own requests.</summary>
abstract class Feature
{
    public abstract void Register(Router router);

    /// <summary>Adds what the client must know from the start.</summary>
    public virtual void FillLogin(Account account, CSRspLogin login) { }

    /// <summary>Notifies of what the login reply has no place for.</summary>
    public virtual void AfterLogin(Account account) { }

    /// <summary>The daily refresh; <paramref name="day"/> goes to the client when it is online.</summary>
    public virtual void DayChanged(Account account, CSNtfPassDayBody day) { }
}
