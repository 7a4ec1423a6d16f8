using System.Reflection;

namespace Mirevo.Client.Tests.Framework;

public class TypeSearchTests
{
    static readonly Assembly[] client = ClientCode.Floors;
    static readonly Type[] all = [.. client.SelectMany(static floor => floor.GetTypes())];

    [Theory]
    [InlineData(typeof(IPlayerData))]
    [InlineData(typeof(UIAttach))]
    [InlineData(typeof(EntitySystem))] // some are derived from others in the engine
    [InlineData(typeof(Singleton<>))]
    public void WhatIsDerivedFromATypeIsFoundAsIfAllWereAsked(Type wanted) =>
        Assert.Equal(all.Where(type => IsA(type, wanted)), TypeSearch.Derived(wanted, client));

    [Theory]
    [InlineData(typeof(TypeRegisterAttribute))]
    [InlineData(typeof(BattleSystemAttribute))]
    public void MarksAreFoundWithThoseThatInheritThem(Type mark) =>
        Assert.Equal(all.Where(type => type.IsDefined(mark, inherit: true)),
            TypeSearch.Marked(mark, client).Where(type => type.IsDefined(mark, inherit: true)));

    [Fact]
    public void ANameIsNotFoundInLongerOnes()
    {
        Assert.Equal([typeof(TypeFactory)], TypeSearch.Named(nameof(TypeFactory), client));
        Assert.Empty(TypeSearch.Named("Factory", client));
    }

    static bool IsA(Type type, Type wanted) => wanted.IsGenericTypeDefinition
        ? type == wanted || type.BaseType is { } parent && IsA(parent.IsGenericType ? parent.GetGenericTypeDefinition() : parent, wanted)
        : type.IsAssignableTo(wanted);
}
