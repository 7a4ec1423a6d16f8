/*
 * Ties a bubble class to its kind and reads it back by reflection, giving None where the attribute
 * is missing.
 */
using System.Reflection;

namespace Mirevo.Client.Battle;

/// <summary>Which kind of bubble a class is.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BubbleTipAttribute(BubbleTipType type) : Attribute
{
    public BubbleTipType Type => type;

    public static BubbleTipType Get(Type element) => element.GetCustomAttribute<BubbleTipAttribute>()?.Type ?? BubbleTipType.None;
}
