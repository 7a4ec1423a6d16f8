/*
 * Takes the start of the build phase for the start of the round.
 */
namespace Mirevo.Client.Battle;

/// <summary>A round begins.</summary>
public class RoundStartListener : PhaseChangeListener
{
    protected override bool IsMeant(ERoundPhase phase) => phase == ERoundPhase.RP_BUILD_FORMATION;
}
