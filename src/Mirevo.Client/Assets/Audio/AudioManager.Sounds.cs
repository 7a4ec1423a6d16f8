namespace Mirevo.Client.Assets;

/// <summary>Playing sounds. Distances to the listener only use x and y.</summary>
public partial class AudioManager
{
    const int PreAllocSourceCount = 10;
    const int MaxSoundCount = 64;

    readonly FastList<AudioSource> _freeSoundSourceList = new();

    /// <summary>In the order in which they were started.</summary>
    readonly List<AudioHandle> _usingSoundList = [];
    uint _soundHandleId;

    Vector3 Ear => AudioListenerNode.Position;

    /// <summary>Plays a sound of the interface, if sounds are there at all.</summary>
    public static void PlayEffect(string clipName) => (HasInstance ? Instance : null)?.PlaySound(clipName, 1, AudioGroupType.Effect);

    /// <summary>Plays a sound once, at the listener's position.</summary>
    /// <returns>Id for stopping it; 0 if it isn't audible.</returns>
    public uint PlaySound(string? clipName, AudioGroupType group) => PlaySound(clipName, 1, group);

    /// <inheritdoc cref="PlaySound(string, AudioGroupType)"/>
    public uint PlaySound(string? clipName, float volume, AudioGroupType group) => PlaySound(clipName, Ear, volume, group);

    /// <param name="OnFinishTime">Called with the length of the sound, or 0 if it isn't known yet.</param>
    /// <inheritdoc cref="PlaySound(string, AudioGroupType)"/>
    public uint PlaySound(string? clipName, AudioGroupType group, Action<float>? OnFinishTime) =>
        PlaySound(clipName, null, Ear, false, 1, group, OnFinishTime);

    /// <inheritdoc cref="PlaySound(string, AudioGroupType)"/>
    public uint PlaySound(string? clipName, Vector3 pos, float volume, AudioGroupType group) =>
        PlaySound(clipName, null, pos, false, volume, group);

    /// <summary>Plays a sound once, at the node's current position.</summary>
    /// <inheritdoc cref="PlaySound(string, AudioGroupType)"/>
    public uint PlaySound(string? clipName, Node pos, float volume, AudioGroupType group) =>
        PlaySound(clipName, pos, Vector3.Zero, false, volume, group);

    /// <summary>Plays a sound in a loop until it is stopped.</summary>
    /// <inheritdoc cref="PlaySound(string, AudioGroupType)"/>
    public uint PlayLoopSound(string? clipName, float volume, AudioGroupType group) => PlayLoopSound(clipName, Ear, volume, group);

    /// <inheritdoc cref="PlayLoopSound(string, float, AudioGroupType)"/>
    public uint PlayLoopSound(string? clipName, Vector3 pos, float volume, AudioGroupType group) =>
        PlaySound(clipName, null, pos, true, volume, group);

    /// <summary>Plays a sound in a loop until it is stopped, following the node.</summary>
    /// <inheritdoc cref="PlaySound(string, AudioGroupType)"/>
    public uint PlayLoopSound(string? clipName, Node pos, float volume, AudioGroupType group) =>
        PlaySound(clipName, pos, Vector3.Zero, true, volume, group);

    public void StopSound(uint handleId)
    {
        var index = _usingSoundList.FindIndex(sound => sound.HandleId == handleId);
        if (index < 0)
            return;
        Release(_usingSoundList[index]);
        _usingSoundList.RemoveAt(index);
    }

    public void StopAllSound()
    {
        foreach (var sound in _usingSoundList)
            Release(sound);
        _usingSoundList.Clear();
    }

    /// <summary>Pauses all sounds except music.</summary>
    public void PauseAllSound() => _usingSoundList.ForEach(static sound => sound.Source?.Pause());

    public void UnPauseAllSound() => _usingSoundList.ForEach(static sound => sound.Source?.Resume());

    /// <summary>Volume at a distance, 0 to 1.</summary>
    public float GetVolume(float dist)
    {
        if (dist >= MaxSourceDistance)
            return 0;
        return dist <= SourceFadeDistance ? 1 : (MaxSourceDistance - dist) / (MaxSourceDistance - SourceFadeDistance);
    }

    /// <param name="pos">From the node; without one in the scene.</param>
    public uint PlaySound(string? clipName, Node? posNode, Vector3 pos, bool loop, float volume, AudioGroupType group,
        Action<float>? OnFinishTime = null)
    {
        var home = group == AudioGroupType.Bgm ? Node : AudioNode; // switching sounds off must not silence the tunes of windows
        if (string.IsNullOrEmpty(clipName) || !loop && !home.ActiveInTree)
            return 0;
        pos = InPlane(posNode?.Position ?? pos);
        if (!loop && Vector3.Distance(pos, Ear) > MaxSourceDistance || AllocSoundSource() is not { } source)
            return 0;

        var isVoice = group == AudioGroupType.RoleVoice;
        var clip = GetAudioClipResHandle(isVoice ? clipName + GetCurrentLanguageAudioFileAppend() : clipName, checkLimit: !isVoice);
        var isLoaded = clip?.CheckLoaded() ?? true;
        if (clip == null || isLoaded && clip.Clip == null)
        {
            _freeSoundSourceList.Add(source);
            return 0;
        }

        volume *= AudioClipsCfg.GetVolume(clipName);
        var sound = ObjectPool<AudioHandle>.DefaultAlloc();
        (sound.HandleId, sound.Source, sound.PosNode, sound.Loop, sound.Volume) = (++_soundHandleId, source, posNode, loop, volume);
        (sound.ClipHandle, sound.ClipLength) = (isLoaded ? null : clip, 0);
        source.Group = (MixGroup)group;
        source.Loops = loop;
        source.Node.Parent = home;
        source.Node.Position = pos;
        source.Volume = volume * GetVolume(Vector3.Distance(pos, Ear));
        _usingSoundList.Add(sound);
        if (isLoaded)
            PlayHandle(sound, clip.Clip!);
        OnFinishTime?.Invoke(sound.ClipLength);
        return sound.HandleId;
    }

    static void PlayHandle(AudioHandle sound, Sound clip)
    {
        sound.StartTime = Time.Real;
        if (sound.Loop)
        {
            sound.Source!.Sound = clip;
            sound.Source.Play();
            return;
        }
        sound.ClipLength = clip.Length;
        sound.FinishTime = sound.StartTime + clip.Length;
        sound.Source!.PlayOnce(clip);
    }

    void UpdateSounds()
    {
        var kept = 0;
        for (var i = 0; i < _usingSoundList.Count; i++)
        {
            var sound = _usingSoundList[i];
            if (Refresh(sound))
                _usingSoundList[kept++] = sound;
            else
                Release(sound);
        }
        _usingSoundList.RemoveRange(kept, _usingSoundList.Count - kept);
    }

    /// <returns>False once the sound has ended.</returns>
    bool Refresh(AudioHandle sound)
    {
        if (sound.ClipHandle is { } clip)
        {
            if (!clip.CheckLoaded())
                return true;
            sound.ClipHandle = null;
            if (clip.Clip == null)
                return false;
            PlayHandle(sound, clip.Clip);
            return true;
        }
        if (!sound.Loop && Time.Real >= sound.FinishTime)
            return false;
        var source = sound.Source!;
        if (sound is { Loop: true, PosNode.IsDestroyed: false })
            source.Node.Position = InPlane(sound.PosNode.Position);
        source.Volume = sound.Volume * GetVolume(Vector3.Distance(source.Node.Position, Ear));
        return true;
    }

    void Release(AudioHandle sound)
    {
        sound.Source!.Stop();
        sound.Source.Sound = null;
        _freeSoundSourceList.Add(sound.Source);
        (sound.Source, sound.PosNode, sound.ClipHandle) = (null, null, null);
        ObjectPool<AudioHandle>.DefaultRecycle(sound);
    }

    AudioSource? AllocSoundSource()
    {
        if (_freeSoundSourceList.Count > 0)
            return _freeSoundSourceList.PopLast();
        return _usingSoundList.Count < MaxSoundCount ? NewSource() : null;
    }

    AudioSource NewSource() => new Node("Sound", AudioNode).Add<AudioSource>();

    Vector3 InPlane(Vector3 pos) => pos with { Z = Ear.Z };
}
