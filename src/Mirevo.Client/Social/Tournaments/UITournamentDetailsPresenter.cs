/*
 * Create builds no page itself; it only calls PendingWindow.Tell.
 */
namespace Mirevo.Client.Social;

/// <summary>One tournament.</summary>
[Pending]
public class UITournamentDetailsPresenter : ComponentSingleton<UITournamentDetailsPresenter>
{
    public static void Create() => PendingWindow.Tell();
}
