namespace Mirevo.Client.Framework;

/// <summary>Creates ids, starting at 1. The last returned id is reused first.</summary>
public class IdGenerator
{
    readonly FastStack<uint> _freeIds = new(0);
    uint _maxId;

    public uint Get() => _freeIds.Count > 0 ? _freeIds.Pop() : ++_maxId;

    /// <summary>Doesn't check the id: anything returned here will be used again.</summary>
    public void Return(uint id) => _freeIds.Push(id);

    public void Reset()
    {
        _freeIds.FastClear();
        _maxId = 0;
    }
}
