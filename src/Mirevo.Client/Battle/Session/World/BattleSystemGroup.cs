namespace Mirevo.Client.Battle;

/// <summary>A group with one system that always runs last, usually the one that plays back the others' commands.</summary>
/// <typeparam name="T">The exact class of that system.</typeparam>
public abstract class BattleSystemGroup<T> : EntitySystemGroup where T : EntitySystem
{
    public override void Sort()
    {
        base.Sort();
        if (Members.FirstOrDefault(member => member.GetType() == typeof(T)) is { } closing)
            MoveToEnd(closing);
    }
}
