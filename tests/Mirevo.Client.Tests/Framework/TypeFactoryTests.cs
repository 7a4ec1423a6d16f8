namespace Mirevo.Client.Tests.Framework;

public class TypeFactoryTests
{
    static TypeFactoryTests() => TypeFactory.Scan(typeof(TypeFactoryTests).Assembly);

    [Fact]
    public void FamiliesHoldTheirConcreteClassesInOrder()
    {
        Assert.Equal([typeof(Apple), typeof(Pear)], TypeFactory.GetTypes(typeof(FruitAttribute)));
        Assert.Equal([typeof(Dog)], TypeFactory.GetTypes(typeof(Animal)));
        Assert.Same(TypeFactory.GetTypes(typeof(string)), TypeFactory.GetTypes(typeof(int)));
    }

    [Theory]
    [InlineData("Dog", typeof(Dog))]
    [InlineData("Animal", typeof(Animal))] // marked, though it is in no list
    [InlineData("Fruit`1", null)]
    [InlineData("TypeFactoryTests", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void OnlyMarkedClassesAreFoundByName(string? name, Type? type)
    {
        Assert.Equal(type, TypeFactory.GetTypeByName(name));
        Assert.Equal(type, TypeFactory.CreateInstance(name)?.GetType());
    }

    class FruitAttribute : TypeRegisterAttribute;

    [Fruit]
    abstract class Fruit<T>;
    class Pear : Fruit<Pear>;
    class Apple : Fruit<Apple>;

    [TypeRegister(typeof(Animal), true)]
    class Animal;
    class Dog : Animal;
}
