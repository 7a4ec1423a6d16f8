using System.Runtime.CompilerServices;

namespace Mirevo.Client.Battle;

/// <summary>Pieces have become one of the next star.</summary>
public struct UpgradeDataEvent
{
    public const int MaxConsum = 8;

    /// <summary>The player's <see cref="PlayerPresentation"/>.</summary>
    public nint playerPointer;

    /// <summary>The piece that rose.</summary>
    public uint targetHandle;

    /// <summary>How many of <see cref="consum"/> are used.</summary>
    public int count;

    /// <summary>The pieces that are gone.</summary>
    public Handles consum;

    [InlineArray(MaxConsum)]
    public struct Handles
    {
        uint _first;
    }
}
