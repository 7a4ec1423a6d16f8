namespace Mirevo.Engine.Tests.Entities;

/// <summary>What the storage promises, in its plainest form.</summary>
sealed class StorageModel
{
    static readonly ComponentType[] _types =
    [
        typeof(Spot), typeof(Small), typeof(Mark), typeof(Left), typeof(LeftMark),
        typeof(Named), typeof(Item), typeof(LeftItem), typeof(Thing), typeof(DisabledTag),
    ];

    readonly World _world;
    readonly Random _random;
    readonly Dictionary<Entity, Dictionary<ComponentType, int>> _alive = [];
    readonly HashSet<Entity> _remnants = [];
    readonly List<Entity> _all = [];
    readonly List<(Query Query, Func<Dictionary<ComponentType, int>, bool> Wanted)> _queries;

    public StorageModel(World world, int seed)
    {
        _world = world;
        _random = new(seed);
        var disabled = ComponentType.Of<DisabledTag>();
        _queries =
        [
            (world.Find().With<Spot>().Build(), has => has.ContainsKey(_types[0]) && !has.ContainsKey(disabled)),
            (world.Find().With<Spot, Mark>().Without<Left>().Build(),
                has => has.ContainsKey(_types[0]) && has.ContainsKey(_types[2]) && !has.ContainsKey(_types[3])
                    && !has.ContainsKey(disabled)),
            (world.Find().Any<Thing, Item>().WithDisabled().Build(), has => has.ContainsKey(_types[8]) || has.ContainsKey(_types[6])),
            (world.Find().With<Left>().Without<Spot>().WithDisabled().Build(),
                has => has.ContainsKey(_types[3]) && !has.ContainsKey(_types[0])),
        ];
    }

    public void Step()
    {
        var entity = _all.Count > 0 ? _all[_random.Next(_all.Count)] : default;
        var type = _types[_random.Next(_types.Length)];
        switch (_random.Next(11))
        {
            case < 2: Create(); break;
            case 2: Destroy(entity); break;
            case < 6: Add(entity, type); break;
            case < 8: Remove(entity, type); break;
            case 10: ChangeAll(); break;
            default:
                if (_alive.TryGetValue(entity, out var has) && has.ContainsKey(type))
                    has[type] = Write(entity, type, _random.Next(1, 200));
                break;
        }
    }

    public void Compare()
    {
        foreach (var (query, wanted) in _queries)
        {
            var found = new List<Entity>();
            foreach (var entity in query.Each())
                found.Add(entity);
            Assert.Equal(_alive.Where(pair => wanted(pair.Value)).Select(pair => pair.Key).Order(Order), found.Order(Order));
            Assert.Equal((found.Count, found.Count == 0), (query.Count, query.IsEmpty));
        }
        foreach (var (entity, has) in _alive)
        {
            Assert.Equal(_remnants.Contains(entity), _world.Entities.IsRemnant(entity));
            foreach (var type in _types)
            {
                Assert.Equal(has.ContainsKey(type), _world.Entities.Has(entity, type));
                if (has.TryGetValue(type, out var value))
                    Assert.Equal(value, Read(entity, type));
            }
        }
        Assert.All(_all, entity => Assert.Equal(_alive.ContainsKey(entity), _world.Entities.Exists(entity)));
    }

    static Comparer<Entity> Order { get; } = Comparer<Entity>.Create((a, b) => a.Index - b.Index);

    void Create()
    {
        var chosen = _types.Where(_ => _random.Next(3) == 0).ToArray();
        var made = new Entity[_random.Next(1, 5)];
        _world.Entities.Create(_world.Entities.GetArchetype([.. chosen, .. chosen.Take(1)]), made);
        foreach (var entity in made)
        {
            Assert.DoesNotContain(entity, _all);
            _all.Add(entity);
            _alive[entity] = chosen.ToDictionary(type => type, _ => 0);
        }
    }

    void Destroy(Entity entity)
    {
        _world.Entities.Destroy(entity);
        if (!_alive.TryGetValue(entity, out var has) || _remnants.Contains(entity))
            return;
        foreach (var type in _types)
            if (!type.IsState)
                has.Remove(type);
        if (has.Count == 0)
            _alive.Remove(entity);
        else
            _remnants.Add(entity);
    }

    void Add(Entity entity, ComponentType type)
    {
        var isNew = _world.Entities.Add(entity, type);
        var expected = _alive.TryGetValue(entity, out var has) && !has.ContainsKey(type) && (type.IsState || !_remnants.Contains(entity));
        Assert.Equal(expected, isNew);
        if (expected)
            has![type] = 0;
    }

    void Remove(Entity entity, ComponentType type)
    {
        var removed = _world.Entities.Remove(entity, type);
        Assert.Equal(_alive.TryGetValue(entity, out var has) && has.Remove(type), removed);
        if (has is { Count: 0 } && _remnants.Remove(entity))
            _alive.Remove(entity);
    }

    void ChangeAll()
    {
        var (query, wanted) = _queries[_random.Next(_queries.Count)];
        var met = _alive.Where(pair => wanted(pair.Value)).ToList();
        switch (_random.Next(6))
        {
            case 0:
                _world.Entities.Add<Small>(query);
                foreach (var (entity, has) in met)
                    if (!_remnants.Contains(entity))
                        has.TryAdd(_types[1], 0);
                break;
            case 1:
                _world.Entities.Add<Left>(query);
                foreach (var (_, has) in met)
                    has.TryAdd(_types[3], 0);
                break;
            case 2:
                _world.Entities.Remove<Thing>(query);
                foreach (var (_, has) in met)
                    has.Remove(_types[8]);
                break;
            case 3:
                _world.Entities.Remove<Left>(query);
                foreach (var (entity, has) in met)
                    if (has.Remove(_types[3]) && has.Count == 0 && _remnants.Remove(entity))
                        _alive.Remove(entity);
                break;
            case 4:
                _world.Entities.Add<Mark>(query);
                foreach (var (entity, has) in met)
                    if (!_remnants.Contains(entity))
                        has.TryAdd(_types[2], 0);
                break;
            case 5:
                _world.Entities.Remove<Mark>(query);
                foreach (var (_, has) in met)
                    has.Remove(_types[2]);
                break;
        }
    }

    int Write(Entity entity, ComponentType type, int value)
    {
        if (type == _types[0])
            _world.Entities.Write<Spot>(entity).Value = new(value);
        else if (type == _types[1])
            _world.Entities.Write<Small>(entity).Value = (byte)value;
        else if (type == _types[3])
            _world.Entities.Write<Left>(entity).Value = value;
        else if (type == _types[5])
            _world.Entities.Write<Named>(entity).Name = value.ToString();
        else if (type == _types[6])
            Fill(_world.Entities.Buffer<Item>(entity), new Item { Value = value });
        else if (type == _types[7])
            Fill(_world.Entities.Buffer<LeftItem>(entity), new LeftItem { Value = value });
        else if (type == _types[8])
            _world.Entities.SetObject(entity, typeof(Thing), new Thing { Value = value });
        else
            return 0;
        return value;
    }

    int Read(Entity entity, ComponentType type)
    {
        if (type == _types[0])
            return (int)_world.Entities.Get<Spot>(entity).Value.Z;
        if (type == _types[1])
            return _world.Entities.Get<Small>(entity).Value;
        if (type == _types[3])
            return _world.Entities.Get<Left>(entity).Value;
        if (type == _types[5])
            return int.Parse(_world.Entities.Get<Named>(entity).Name ?? "0");
        if (type == _types[6])
            return _world.Entities.Buffer<Item>(entity) is { Count: > 0 } items ? items[^1].Value : 0;
        if (type == _types[7])
            return _world.Entities.Buffer<LeftItem>(entity) is { Count: > 0 } items ? items[^1].Value : 0;
        if (type == _types[8])
            return _world.Entities.GetObject<Thing>(entity)?.Value ?? 0;
        return 0;
    }

    static void Fill<T>(EntityBuffer<T> buffer, T item)
    {
        if (buffer.Count > 2)
            buffer.Clear();
        buffer.Add(item);
    }
}
