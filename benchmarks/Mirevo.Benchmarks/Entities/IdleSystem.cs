using Mirevo.Engine;

namespace Mirevo.Benchmarks.Entities;

/// <summary>Has two or three queries that find nothing.</summary>
[NoAutoCreate]
class IdleSystem : EntitySystem
{
    static int _made;

    /// <summary>A world has one system of each class, so each needs a class of its own.</summary>
    public static EntitySystem Make(World world, int number)
    {
        Type[] parts = [typeof(byte), typeof(short), typeof(int), typeof(long), typeof(float), typeof(double), typeof(char), typeof(nint)];
        return world.GetOrCreate(typeof(IdleSystem<,>).MakeGenericType(parts[number / 8], parts[number % 8]));
    }

    protected override void OnCreate()
    {
        var marks = ManyTypes.Marks(48);
        for (var i = 0; i < 2 + _made % 2; i++)
            Find().With<Place>().With(marks[(_made + i) % 24])
                .Without(marks[(_made + i) % 12], marks[(_made * 7 + i) % 12]).With<Mark>().Build();
        _made++;
    }

    protected override void OnUpdate() => throw new InvalidOperationException("This system had nothing to do.");
}

sealed class IdleSystem<TFirst, TSecond> : IdleSystem;
