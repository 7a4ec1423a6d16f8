namespace Mirevo.Client.Render;

/// <summary>
/// Loading leaves much behind that nobody needs. It is given back to the system once, after nothing more has been loaded for a while: the
/// pause is shorter than the player notices, but would slow down every load.
/// </summary>
sealed class Leftovers
{
    /// <summary>Bytes that the program has grown since the last time. Matches always grow a little: that isn't worth a pause.</summary>
    const long Much = 32 << 20;

    /// <summary>Bytes from one look to the next, and after how many such looks nothing is being loaded.</summary>
    const long Standstill = 2 << 20;
    const int Patience = 3;

    long _cleared, _last;
    int _quiet;

    /// <summary>Call it about once a second.</summary>
    public void Look()
    {
        var used = AppUtil.GetUsedMemory();
        _quiet = Math.Abs(used - _last) < Standstill ? _quiet + 1 : 0;
        if (_quiet >= Patience && used > _cleared + Much)
        {
            Device.FreeMemory();
            _cleared = used = AppUtil.GetUsedMemory();
        }
        _last = used;
    }
}
