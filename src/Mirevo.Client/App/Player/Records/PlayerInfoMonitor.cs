namespace Mirevo.Client.App;

/// <summary>Keeps a callback attached to a record that can be exchanged, such as the one shown in a reused list row.</summary>
public class PlayerInfoMonitor
{
    PlayerInfo? _info;
    Action<PlayerInfo>? _changeCallback;

    public PlayerInfo? Info
    {
        get => _info;
        set
        {
            if (ReferenceEquals(_info, value))
                return;
            Listen(false);
            _info = value;
            Listen(true);
        }
    }

    public Action<PlayerInfo>? Callback
    {
        get => _changeCallback;
        set
        {
            if (_changeCallback == value)
                return;
            Listen(false);
            _changeCallback = value;
            Listen(true);
        }
    }

    void Listen(bool begins)
    {
        if (_info == null || _changeCallback == null)
            return;
        if (begins)
            _info.ChangeCallback.Add(_changeCallback);
        else
            _info.ChangeCallback.Remove(_changeCallback);
    }
}
