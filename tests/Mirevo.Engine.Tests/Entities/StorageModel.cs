namespace Mirevo.Engine.Tests.Entities;

/// <summary>What the storage promises, in its plainest form.</summary>
sealed class StorageModel
{
    static readonly ComponentType[] types =
    [
        typeof(Spot), typeof(Small), typeof(Mark), typeof(Left), typeof(LeftMark),
        typeof(Named), typeof(Item), typeof(LeftItem), typeof(Thing), typeof(DisabledTag),
    ];

    readonly World world;
    readonly Random random;
    readonly Dictionary<Entity, Dictionary<ComponentType, int>> alive = [];
    readonly HashSet<Entity> remnants = [];
    readonly List<Entity> all = [];
    readonly List<(Query Query, Func<Dictionary<ComponentType, int>, bool> Wanted)> queries;

    public StorageModel(World world, int seed)
    {
        this.world = world;
        random = new(seed);
        var disabled = ComponentType.Of<DisabledTag>();
        queries =
        [
            (world.Find().With<Spot>().Build(), has => has.ContainsKey(types[0]) && !has.ContainsKey(disabled)),
            (world.Find().With<Spot, Mark>().Without<Left>().Build(),
                has => has.ContainsKey(types[0]) && has.ContainsKey(types[2]) && !has.ContainsKey(types[3]) && !has.ContainsKey(disabled)),
            (world.Find().Any<Thing, Item>().WithDisabled().Build(), has => has.ContainsKey(types[8]) || has.ContainsKey(types[6])),
            (world.Find().With<Left>().Without<Spot>().WithDisabled().Build(),
                has => has.ContainsKey(types[3]) && !has.ContainsKey(types[0])),
        ];
    }

    public void Step()
    {
        var entity = all.Count > 0 ? all[random.Next(all.Count)] : default;
        var type = types[random.Next(types.Length)];
        switch (random.Next(11))
        {
            case < 2: Create(); break;
            case 2: Destroy(entity); break;
            case < 6: Add(entity, type); break;
            case < 8: Remove(entity, type); break;
            case 10: ChangeAll(); break;
            default:
                if (alive.TryGetValue(entity, out var has) && has.ContainsKey(type))
                    has[type] = Write(entity, type, random.Next(1, 200));
                break;
        }
    }

    public void Compare()
    {
        foreach (var (query, wanted) in queries)
        {
            var found = new List<Entity>();
            foreach (var entity in query.Each())
                found.Add(entity);
            Assert.Equal(alive.Where(pair => wanted(pair.Value)).Select(pair => pair.Key).Order(Order), found.Order(Order));
            Assert.Equal((found.Count, found.Count == 0), (query.Count, query.IsEmpty));
        }
        foreach (var (entity, has) in alive)
        {
            Assert.Equal(remnants.Contains(entity), world.Entities.IsRemnant(entity));
            foreach (var type in types)
            {
                Assert.Equal(has.ContainsKey(type), world.Entities.Has(entity, type));
                if (has.TryGetValue(type, out var value))
                    Assert.Equal(value, Read(entity, type));
            }
        }
        Assert.All(all, entity => Assert.Equal(alive.ContainsKey(entity), world.Entities.Exists(entity)));
    }

    static Comparer<Entity> Order { get; } = Comparer<Entity>.Create((a, b) => a.Index - b.Index);

    void Create()
    {
        var chosen = types.Where(_ => random.Next(3) == 0).ToArray();
        var made = new Entity[random.Next(1, 5)];
        world.Entities.Create(world.Entities.GetArchetype([.. chosen, .. chosen.Take(1)]), made);
        foreach (var entity in made)
        {
            Assert.DoesNotContain(entity, all);
            all.Add(entity);
            alive[entity] = chosen.ToDictionary(type => type, _ => 0);
        }
    }

    void Destroy(Entity entity)
    {
        world.Entities.Destroy(entity);
        if (!alive.TryGetValue(entity, out var has) || remnants.Contains(entity))
            return;
        foreach (var type in types)
            if (!type.IsState)
                has.Remove(type);
        if (has.Count == 0)
            alive.Remove(entity);
        else
            remnants.Add(entity);
    }

    void Add(Entity entity, ComponentType type)
    {
        var isNew = world.Entities.Add(entity, type);
        var expected = alive.TryGetValue(entity, out var has) && !has.ContainsKey(type) && (type.IsState || !remnants.Contains(entity));
        Assert.Equal(expected, isNew);
        if (expected)
            has![type] = 0;
    }

    void Remove(Entity entity, ComponentType type)
    {
        var removed = world.Entities.Remove(entity, type);
        Assert.Equal(alive.TryGetValue(entity, out var has) && has.Remove(type), removed);
        if (has is { Count: 0 } && remnants.Remove(entity))
            alive.Remove(entity);
    }

    void ChangeAll()
    {
        var (query, wanted) = queries[random.Next(queries.Count)];
        var met = alive.Where(pair => wanted(pair.Value)).ToList();
        switch (random.Next(6))
        {
            case 0:
                world.Entities.Add<Small>(query);
                foreach (var (entity, has) in met)
                    if (!remnants.Contains(entity))
                        has.TryAdd(types[1], 0);
                break;
            case 1:
                world.Entities.Add<Left>(query);
                foreach (var (_, has) in met)
                    has.TryAdd(types[3], 0);
                break;
            case 2:
                world.Entities.Remove<Thing>(query);
                foreach (var (_, has) in met)
                    has.Remove(types[8]);
                break;
            case 3:
                world.Entities.Remove<Left>(query);
                foreach (var (entity, has) in met)
                    if (has.Remove(types[3]) && has.Count == 0 && remnants.Remove(entity))
                        alive.Remove(entity);
                break;
            case 4:
                world.Entities.Add<Mark>(query);
                foreach (var (entity, has) in met)
                    if (!remnants.Contains(entity))
                        has.TryAdd(types[2], 0);
                break;
            case 5:
                world.Entities.Remove<Mark>(query);
                foreach (var (_, has) in met)
                    has.Remove(types[2]);
                break;
        }
    }

    int Write(Entity entity, ComponentType type, int value)
    {
        if (type == types[0])
            world.Entities.Write<Spot>(entity).Value = new(value);
        else if (type == types[1])
            world.Entities.Write<Small>(entity).Value = (byte)value;
        else if (type == types[3])
            world.Entities.Write<Left>(entity).Value = value;
        else if (type == types[5])
            world.Entities.Write<Named>(entity).Name = value.ToString();
        else if (type == types[6])
            Fill(world.Entities.Buffer<Item>(entity), new Item { Value = value });
        else if (type == types[7])
            Fill(world.Entities.Buffer<LeftItem>(entity), new LeftItem { Value = value });
        else if (type == types[8])
            world.Entities.SetObject(entity, typeof(Thing), new Thing { Value = value });
        else
            return 0;
        return value;
    }

    int Read(Entity entity, ComponentType type)
    {
        if (type == types[0])
            return (int)world.Entities.Get<Spot>(entity).Value.Z;
        if (type == types[1])
            return world.Entities.Get<Small>(entity).Value;
        if (type == types[3])
            return world.Entities.Get<Left>(entity).Value;
        if (type == types[5])
            return int.Parse(world.Entities.Get<Named>(entity).Name ?? "0");
        if (type == types[6])
            return world.Entities.Buffer<Item>(entity) is { Count: > 0 } items ? items[^1].Value : 0;
        if (type == types[7])
            return world.Entities.Buffer<LeftItem>(entity) is { Count: > 0 } items ? items[^1].Value : 0;
        if (type == types[8])
            return world.Entities.GetObject<Thing>(entity)?.Value ?? 0;
        return 0;
    }

    static void Fill<T>(EntityBuffer<T> buffer, T item)
    {
        if (buffer.Count > 2)
            buffer.Clear();
        buffer.Add(item);
    }
}
