/*
 * The numbers index the table of rates: Low gives 40, High 60.
 */
namespace Mirevo.Client.Render;

public enum TargetFrameRateLevel
{
    Low = 0,
    High = 1,
}
