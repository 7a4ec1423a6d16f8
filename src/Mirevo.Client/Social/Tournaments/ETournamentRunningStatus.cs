/*
 * Names the states of a tournament; the numbers don't follow time, as NotStarted is 2 and End is
 * 0.
 */
namespace Mirevo.Client.Social;

public enum ETournamentRunningStatus
{
    End = 0,
    Begining = 1,
    NotStarted = 2,
    Canceled = 3,
}
