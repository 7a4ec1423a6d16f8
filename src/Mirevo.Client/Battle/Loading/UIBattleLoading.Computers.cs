namespace Mirevo.Client.Battle;

/// <summary>Computers load nothing. Their bars follow those of a person, at a pace of their own.</summary>
public partial class UIBattleLoading
{
    /// <summary>Seconds without news of the person that the computers follow.</summary>
    const float Patience = 5;

    readonly List<UIBattleLoadingPlayerIcon> _computers = [];

    /// <summary>Lowest and highest next value, by number of the player.</summary>
    readonly Dictionary<uint, (int Low, int High)> _computersRandomRange = [];

    /// <summary>The person whom the computers follow.</summary>
    Battle2PlayerData? _player;

    double _silentSince;

    /// <summary>The computers go on if the news is of the person whom they follow.</summary>
    public void UpdateComputerProgress(uint idx, uint progress)
    {
        if (_player is null)
            return;
        _silentSince = Time.Real;
        if (idx != _player.id || _isReConnection)
            return;
        foreach (var computer in _computers)
        {
            var id = computer.PlayerData!.id;
            var (low, high) = GetComputerRange(id, progress);
            var value = _random.NextInt(low, high);
            SetComputerRandom(id, value);
            if (value < 100 && value < computer.ProgressValue)
                break; // the others wait for the next news
            computer.ProgressValue = (uint)Math.Min(value, 100);
        }
    }

    /// <summary>The range of a computer's next value, once the person has come this far.</summary>
    public (int Low, int High) GetComputerRange(uint idx, uint progress)
    {
        if (!_computersRandomRange.TryGetValue(idx, out var range))
            return _computersRandomRange[idx] = default;
        _random.InitSeed((ulong)_random.NextRandom());
        return _computersRandomRange[idx] = progress switch
        {
            < 90 => (range.Low, range.High == 0 ? 50 : _random.NextInt(range.High, range.High + 10)),
            90 or >= 100 => (100, 100),
            _ => (90, range.Low + _random.NextInt(1, 10)),
        };
    }

    /// <summary>The next value can't be lower than this one.</summary>
    public void SetComputerRandom(uint idx, int cur)
    {
        var (low, high) = _computersRandomRange.GetValueOrDefault(idx);
        _computersRandomRange[idx] = (Math.Max(low, cur), high);
    }

    protected override void HookUpdate()
    {
        if (Time.Real - _silentSince <= Patience)
            return;
        _silentSince = Time.Real;
        if (_player is not null)
            _player = _playerList.FindLast(player => !player.Data.IsComputer && player.Data.id != _player.id)?.Data ?? _player;
    }

    void AddComputer(UIBattleLoadingPlayerIcon icon)
    {
        _computersRandomRange[icon.PlayerData!.id] = default;
        _computers.Add(icon);
    }
}
