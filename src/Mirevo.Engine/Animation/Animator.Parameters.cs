/*
 * Holds the values that steer an animator, all stored as floats and looked up by name. The graph
 * tests its moves with Takes, while states read floats for their speed and time. Once a frame's
 * move is chosen, Follow calls ForgetChanges, so HasRisen and HasFallen compare with the values at
 * that point. Restart empties the list.
 */
namespace Mirevo.Engine;

public sealed partial class Animator
{
    /// <summary>Values by name, made when first set. Bools and triggers are 1 or 0.</summary>
    readonly List<Parameter> _parameters = [];

    struct Parameter
    {
        public NameHash Name;
        /// <summary>
        /// Before is 0 in a new parameter, so a bool first set to true counts as risen.
        /// </summary>
        public float Value, Before;
        public bool IsTrigger;
    }

    public void SetBool(NameHash name, bool value) => Set(name, value ? 1 : 0);
    public void SetFloat(NameHash name, float value) => Set(name, value);
    public void SetInt(NameHash name, int value) => Set(name, value);

    /// <summary>Stays set until a move of the graph takes it.</summary>
    public void SetTrigger(NameHash name) => Set(name, 1, isTrigger: true);

    public bool GetBool(NameHash name) => GetFloat(name) > 0;
    public int GetInt(NameHash name) => (int)GetFloat(name);
    public float GetFloat(NameHash name) => GetFloat(name, 0);

    /// <summary>Became true since the last frame, and still is.</summary>
    internal bool HasRisen(NameHash flag) => Find(flag) is var index and >= 0 && _parameters[index] is { Value: > 0, Before: <= 0 };

    internal bool HasFallen(NameHash flag) => Find(flag) is var index and >= 0 && _parameters[index] is { Value: <= 0, Before: > 0 };

    /// <summary>Whether a condition is met; a trigger is used up by it.</summary>
    internal bool Takes(NameHash condition, bool wanted)
    {
        // A name never set reads as false, so a move that wants false can be taken without it.
        if (GetBool(condition) != wanted)
            return false;
        if (Find(condition) is var index and >= 0 && _parameters[index].IsTrigger)
            _parameters[index] = _parameters[index] with { Value = 0 };
        return true;
    }

    float GetFloat(NameHash name, float unset) => Find(name) is var index and >= 0 ? _parameters[index].Value : unset;

    /// <summary>
    /// The first call for a name settles IsTrigger; later ones replace only the value.
    /// </summary>
    void Set(NameHash name, float value, bool isTrigger = false)
    {
        var index = Find(name);
        if (index < 0)
            _parameters.Add(new Parameter { Name = name, Value = value, IsTrigger = isTrigger });
        else
            _parameters[index] = _parameters[index] with { Value = value };
    }

    int Find(NameHash name)
    {
        for (var i = 0; i < _parameters.Count; i++)
            if (_parameters[i].Name == name)
                return i;
        return -1;
    }

    /// <summary>
    /// Elements are structs, so a changed copy is written back.
    /// </summary>
    void ForgetChanges()
    {
        for (var i = 0; i < _parameters.Count; i++)
            if (_parameters[i].Value != _parameters[i].Before)
                _parameters[i] = _parameters[i] with { Before = _parameters[i].Value };
    }

    void ResetParameters() => _parameters.Clear();
}
