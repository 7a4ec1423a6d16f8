using System.Reflection;

namespace Mirevo.Client.Config;

/// <summary>Of several classes, this one serves the given mode.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BattleModeAttribute(BattleMode mt) : Attribute
{
    public BattleMode Mode => mt;

    /// <returns><see cref="BattleMode.Max"/> if the class has no such marker.</returns>
    public static BattleMode Get(Type t) => t.GetCustomAttribute<BattleModeAttribute>(inherit: true)?.Mode ?? BattleMode.Max;
}
