/*
 * Ties the settings window to a lobby state through BriefScreenState.
 */
namespace Mirevo.Client.Lobby;

public class HallSettingState : BriefScreenState<HallSettingState, UISettings>;
