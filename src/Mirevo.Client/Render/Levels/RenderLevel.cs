/*
 * The numbers are saved in the preferences and index the table of heights.
 */
namespace Mirevo.Client.Render;

/// <summary>Graphics quality.</summary>
public enum RenderLevel
{
    Low = 0,
    Middle = 1,
    High = 2,
    VeryHigh = 3,
    Unknown = 4,
}
