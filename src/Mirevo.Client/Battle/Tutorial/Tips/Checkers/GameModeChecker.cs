/*
 * True if the match's mode is listed, has team settings, and these allow whatever is required. A
 * requirement that isn't set isn't tested.
 */
namespace Mirevo.Client.Battle;

/// <summary>For modes with teams, and what these may share.</summary>
public class GameModeChecker : IChecker
{
    [Authored] List<BattleMode> _modes = [];
    [Authored] bool _requireGiveChess, _requireGiveEquip, _requireShareChess;

    public bool Check() =>
        BattleLogicHelper.CreateInfo is { } match && _modes.Contains(match.Mode) && match.Battle2ModeConfig?.Double is { } team
        && (!_requireGiveEquip || team.CanSendEquip) && (!_requireShareChess || team.CanShareChess)
        && (!_requireGiveChess || team.CanSendChess);

    /// <summary>
    /// A failed check is taken as final for the whole match.
    /// </summary>
    public bool CheckImpossible() => !Check();
}
