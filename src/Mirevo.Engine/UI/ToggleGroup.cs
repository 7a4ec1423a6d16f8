namespace Mirevo.Engine;

/// <summary>Lets at most one of its toggles be on. Hidden ones keep their state and have no part in it.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> _members = [];

    [Authored] bool _allowNone;

    /// <summary>Whether a click may turn off the one that is on.</summary>
    public bool AllowNone { get => _allowNone; set => _allowNone = value; }

    public bool AnyOn => Active != null;

    /// <summary>The one that is on.</summary>
    public Toggle? Active => _members.Find(static toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        if (_members.Contains(toggle))
            return;
        if (toggle.IsOn)
            TurnOthersOff(toggle, notify: true);
        _members.Add(toggle);
    }

    internal void Remove(Toggle toggle) => _members.Remove(toggle);

    internal bool IsAnyOtherOn(Toggle toggle)
    {
        foreach (var member in _members)
            if (member.IsOn && !ReferenceEquals(member, toggle))
                return true;
        return false;
    }

    /// <summary>Their events come before that of the one turned on.</summary>
    internal void TurnOthersOff(Toggle toggle, bool notify)
    {
        for (var i = _members.Count - 1; i >= 0 && i < _members.Count; i--) // a listener may remove some
            if (_members[i].IsOn && !ReferenceEquals(_members[i], toggle))
                _members[i].TurnOff(notify);
    }
}
