using System.Reflection;

namespace Mirevo.Client.Tests.Framework;

public class TypeSearchTests
{
    static readonly Assembly[] _client = ClientCode.Floors;
    static readonly Type[] _all = [.. _client.SelectMany(static floor => floor.GetTypes())];

    [Theory]
    [InlineData(typeof(IPlayerData))]
    [InlineData(typeof(UIAttach))]
    [InlineData(typeof(EntitySystem))] // some are derived from others in the engine
    [InlineData(typeof(Singleton<>))]
    public void WhatIsDerivedFromATypeIsFoundAsIfAllWereAsked(Type wanted) =>
        Assert.Equal(_all.Where(type => IsA(type, wanted)), TypeSearch.Derived(wanted, _client));

    [Theory]
    [InlineData(typeof(TypeRegisterAttribute))]
    [InlineData(typeof(BattleSystemAttribute))]
    public void MarksAreFoundWithThoseThatInheritThem(Type mark) =>
        Assert.Equal(_all.Where(type => type.IsDefined(mark, inherit: true)),
            TypeSearch.Marked(mark, _client).Where(type => type.IsDefined(mark, inherit: true)));

    [Fact]
    public void ANameIsNotFoundInLongerOnes()
    {
        Assert.Equal([typeof(TypeFactory)], TypeSearch.Named(nameof(TypeFactory), _client));
        Assert.Empty(TypeSearch.Named("Factory", _client));
    }

    static bool IsA(Type type, Type wanted) => wanted.IsGenericTypeDefinition
        ? type == wanted || type.BaseType is { } parent && IsA(parent.IsGenericType ? parent.GetGenericTypeDefinition() : parent, wanted)
        : type.IsAssignableTo(wanted);
}
