namespace Mirevo.Engine;

/// <summary>Updates its members one after the other. A member that fails is logged and stops nobody else.</summary>
public class EntitySystemGroup : EntitySystem
{
    readonly List<EntitySystem> _members = [];

    /// <summary>In the order of their updates.</summary>
    public IReadOnlyList<EntitySystem> Members => _members;

    /// <summary>At the end, until the next <see cref="Sort"/>. A member that is added again stays where it is.</summary>
    public void Add(EntitySystem system)
    {
        if (!_members.Contains(system))
            _members.Add(system);
    }

    /// <summary>Groups within this one first, then its own members.</summary>
    public virtual void Sort()
    {
        foreach (var member in _members)
            (member as EntitySystemGroup)?.Sort();
        SystemOrder.Sort(_members);
    }

    protected void MoveToEnd(EntitySystem member)
    {
        if (_members.Remove(member))
            _members.Add(member);
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < _members.Count; i++)
        {
            try { _members[i].Update(); }
            catch (Exception exception) { Log.Exception(exception, $"{_members[i].GetType().Name}, update"); }
        }
    }
}
