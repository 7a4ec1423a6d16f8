/*
 * A menu that adds nothing to what PendingMenu gives it.
 */
namespace Mirevo.Client.Social;

[Pending]
public class UIHallTournament : PendingMenu<UIHallTournament>;
