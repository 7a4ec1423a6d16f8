namespace Mirevo.Client.Economy;

/// <summary>The key of an owned piece.</summary>
public class GoodsIds(uint id, string instanceId = "")
{
    public uint Id = id;

    /// <summary>Empty for everything that stacks.</summary>
    public string InstanceId = instanceId;

    public GoodsIds() : this(0) { }

    public GoodsIds(GoodsIds other) : this(other.Id, other.InstanceId) { }

    public bool IsEqual(uint id, string insId) => Id == id && InstanceId == insId;
}
