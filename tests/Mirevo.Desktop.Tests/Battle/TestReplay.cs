namespace Mirevo.Desktop.Tests.Battle;

/// <summary>Plays a fight through the replay engine and checks that every object is there when it is spoken of.</summary>
sealed class TestReplay : IDisposable
{
    readonly List<CallbackSlots> _slots = [];
    readonly HashSet<nint> _objects = [];
    readonly Dictionary<nint, int> _endedShots = [];
    IBattleFactory _factory = new(0);
    IBattleMiddleware _player;

    public TestReplay(byte[] buffer)
    {
        Keep(new IBattleFactorySlots
        {
            createCharacter = (_, id) => Add(NewCharacter(id)),
            createSkillObject = (_, id) => Add(NewShot()),
            createBuff = (_, id) => Add(new BattleBuff(0).swigCPtr),
            removeCharacter = (_, item) => Remove(item, new BattleCharacter(item, true)),
            removeSkillObject = (_, item) =>
            {
                if (_endedShots.Remove(item, out var end))
                    ShotsStayed.Add(Steps - end);
                Remove(item, new BattleSkillObject(item, true));
            },
            removeBuff = (_, item) => Remove(item, new BattleBuff(item, true)),
        }).Connect(_factory.swigCPtr);
        using var data = new data_buf(buffer);
        try
        {
            _player = MVBattleExporterModule.createBattleMiddleware(data, _factory);
        }
        catch
        {
            _factory.Dispose();
            throw;
        }
    }

    public int Steps { get; private set; }

    public int Living => _objects.Count;

    public List<string> Log { get; } = [];

    /// <summary>For how many steps each shot was there after its end.</summary>
    public List<int> ShotsStayed { get; } = [];

    public bool Advance()
    {
        Steps++;
        return _player.advance();
    }

    public void PlayToEnd()
    {
        while (!Advance())
            Assert.True(Steps < 5000, "The fight does not end.");
    }

    public void Rewind()
    {
        _player.rewind();
        Steps = 0;
        Log.Clear();
    }

    public void Dispose()
    {
        MVBattleExporterModule.removeBattleMiddleware(_player);
        Assert.Empty(_objects);
        _factory.Dispose();
    }

    nint NewCharacter(int id)
    {
        var character = new BattleCharacter(0);
        Keep(new BattleCharacterSlots
        {
            OnCreateAt = (_, x, y) => Log.Add($"{character.id} of {character.player_index} at {x} {y}"),
            OnMoveTo = (_, x, y) => Log.Add($"{character.id} to {x} {y}"),
            OnLockTarget = (_, target) => Assert.Contains(target, _objects),
            OnDamage = (_, source, _, _, actual, left, _, _, _) =>
            {
                Assert.True(source == 0 || _objects.Contains(source));
                Log.Add($"{character.id} loses {actual}, has {left}");
            },
            OnApplyBuff = (_, buff, _) => Assert.Equal(character.swigCPtr, new BattleBuff(buff, false).owner_character.swigCPtr),
        }).Connect(character.swigCPtr);
        return character.swigCPtr;
    }

    nint NewShot()
    {
        var shot = new BattleSkillObject(0);
        Keep(new BattleSkillObjectSlots { OnEnd = _ => _endedShots.Add(shot.swigCPtr, Steps) }).Connect(shot.swigCPtr);
        return shot.swigCPtr;
    }

    nint Add(nint item)
    {
        _objects.Add(item);
        return item;
    }

    void Remove(nint item, IDisposable owner)
    {
        Assert.True(_objects.Remove(item));
        owner.Dispose();
    }

    T Keep<T>(T functions) where T : CallbackSlots
    {
        _slots.Add(functions);
        return functions;
    }
}
