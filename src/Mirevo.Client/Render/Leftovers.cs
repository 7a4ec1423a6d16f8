namespace Mirevo.Client.Render;

/// <summary>
/// Loading leaves much behind that nobody needs. It is given back to the system once, after nothing more has been loaded for a while:
/// that pauses the game, and would slow down every load.
/// </summary>
sealed class Leftovers
{
    /// <summary>Bytes from one look to the next, and after how many such looks nothing is being loaded.</summary>
    const long Standstill = 2 << 20;
    const int Patience = 3;

    long _last;
    int _quiet;

    public bool AreExpected { get; set; }

    /// <summary>Call it about once a second.</summary>
    public void Look()
    {
        if (!AreExpected)
            return;
        var used = AppUtil.GetUsedMemory();
        _quiet = Math.Abs(used - _last) < Standstill ? _quiet + 1 : 0;
        _last = used;
        if (_quiet < Patience)
            return;
        (AreExpected, _quiet) = (false, 0);
        Device.FreeMemory();
    }
}
