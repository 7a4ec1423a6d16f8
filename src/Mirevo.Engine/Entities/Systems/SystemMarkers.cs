namespace Mirevo.Engine;

/// <summary>The group that updates the system. With several markers it is a member of each group.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RunInAttribute(Type group) : Attribute
{
    public Type Group => group;

    public override string ToString() => $"RunIn({group.Name})";
}

/// <summary>Updates after another member of the same group; without meaning when that one is elsewhere.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RunAfterAttribute(Type system) : Attribute
{
    public Type System => system;
}

/// <summary>Updates before another member of the same group; without meaning when that one is elsewhere.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RunBeforeAttribute(Type system) : Attribute
{
    public Type System => system;
}

/// <summary>Updates even when none of its queries finds an entity.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunAlwaysAttribute : Attribute;

/// <summary>Not made together with the default world, but by whoever needs it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NoAutoCreateAttribute : Attribute;
