/*
 * Ties a lobby screen state to its menu through type arguments; the base classes supply the
 * behaviour.
 */
namespace Mirevo.Client.Social;

[Pending]
public class UIHallSpectator : PendingMenu<UIHallSpectator>;

public class HallSpectatorState : BriefScreenState<HallSpectatorState, UIHallSpectator>;
