/*
 * Measures for how many seconds each piece could have been combined, and is true once one of them
 * reaches the limit. Initialize has the scheduler repeat Count, which keeps the times that Check
 * reads; UnInitialize ends that and forgets them.
 */
namespace Mirevo.Client.Battle;

/// <summary>Pieces could have been combined for some time.</summary>
public class AssembleChessChecker : IChecker
{
    /// <summary>Seconds.</summary>
    [Authored] int _timeLimit = 5;

    /// <summary>
    /// The first count stores 0 (-1 + 1), so a limit of 5 is reached at the sixth count in a row.
    /// </summary>
    readonly Dictionary<uint, int> _entityResIdToExistingTime = [];

    public bool Check()
    {
        foreach (var time in _entityResIdToExistingTime.Values)
            if (time >= _timeLimit)
                return true;
        return false;
    }

    public void Initialize() => Scheduler.Instance.AddLoopTask(Count, -1, 1, 1);

    public void UnInitialize()
    {
        Scheduler.Instance.RemoveTask(Count);
        _entityResIdToExistingTime.Clear();
    }

    /// <summary>A second has passed.</summary>
    void Count()
    {
        var possible = UIBattleHelper.CanPresenterUpCards;
        // Removing during the enumeration is allowed in modern .NET, adding isn't. A piece that
        // drops out loses its time and starts again from 0.
        foreach (var piece in _entityResIdToExistingTime.Keys)
            if (!possible.Contains(piece))
                _entityResIdToExistingTime.Remove(piece);
        if (BattleLogicHelper.Context is not { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BUILD_FORMATION }
            || BattleLogicHelper.HostPlayer is not { playerCPPCore.is_dead: false })
            _entityResIdToExistingTime.Clear();
        else
            foreach (var piece in possible)
                _entityResIdToExistingTime[piece] = _entityResIdToExistingTime.GetValueOrDefault(piece, -1) + 1;
    }
}
