namespace Mirevo.Client.Framework;

/// <summary>
/// A manager that keeps something of the player who is logged in. Every singleton with this interface is created before the link connects,
/// and hears of each login and logout by itself. An <see cref="OrderAttribute"/> on one of the two members says whose turn it is before or
/// after the others.
/// </summary>
public interface IPlayerData
{
    /// <summary>
    /// Also called after each reconnect. The answer is complete: it replaces what was known. With a negative order it comes before the
    /// player's own data, with a positive one after everybody who follows the login.
    /// </summary>
    void Login(CSRspLogin reply) { }

    /// <summary>
    /// Forgets everything: the next player must not see it. With a negative order the player's id and the windows still exist.
    /// </summary>
    void Logout() { }
}
