namespace Mirevo.Client.Framework;

/// <summary>Hands out ids from 1 upwards; the one returned last is used again first.</summary>
public class IdGenerator
{
    readonly FastStack<uint> _freeIds = new(0);
    uint _maxId;

    public uint Get() => _freeIds.Count > 0 ? _freeIds.Pop() : ++_maxId;

    /// <summary>Trusts the caller: any id returned here is handed out again.</summary>
    public void Return(uint id) => _freeIds.Push(id);

    public void Reset()
    {
        _freeIds.FastClear();
        _maxId = 0;
    }
}
