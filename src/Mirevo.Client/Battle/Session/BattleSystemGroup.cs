namespace Mirevo.Client.Battle;

/// <summary>A group in which one member, mostly the one that plays back the commands of all others, always comes last.</summary>
/// <typeparam name="T">Exactly its class.</typeparam>
public abstract class BattleSystemGroup<T> : EntitySystemGroup where T : EntitySystem
{
    public override void Sort()
    {
        base.Sort();
        if (Members.FirstOrDefault(member => member.GetType() == typeof(T)) is { } closing) MoveToEnd(closing);
    }
}
