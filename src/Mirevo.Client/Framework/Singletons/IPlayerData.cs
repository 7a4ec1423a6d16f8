namespace Mirevo.Client.Framework;

/// <summary>
/// A manager that keeps something of the player who is logged in. Every singleton with this interface is created before the first login
/// and hears of each login and logout by itself; an <see cref="OrderAttribute"/> says which come earlier or later than the others.
/// </summary>
public interface IPlayerData
{
    /// <summary>Also called after each reconnect. The answer is complete: it replaces what was known.</summary>
    void Login(CSRspLogin reply);

    /// <summary>Forgets everything: the next player must not see it.</summary>
    void Logout();
}
