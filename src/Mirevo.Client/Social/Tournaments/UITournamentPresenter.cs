/*
 * Create accepts any argument, null included, and only calls PendingWindow.Tell.
 */
namespace Mirevo.Client.Social;

/// <summary>The list of tournaments.</summary>
[Pending]
public class UITournamentPresenter : ComponentSingleton<UITournamentPresenter>
{
    public static void Create(object? arg) => PendingWindow.Tell();
}
