using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Mirevo.Engine;

/// <summary>Plays a mixer on the machine's default output. Without one a silent device takes the samples at the same pace.</summary>
public sealed unsafe class Speaker : IDisposable
{
    static int _open;

    readonly Mixer _mixer;
    readonly Vector2[] _block = new Vector2[Mixer.BlockLength];
    readonly SDL_AudioStream* _stream;
    GCHandle _self;

    public Speaker(Mixer mixer)
    {
        _mixer = mixer;
        _self = GCHandle.Alloc(this);
        _stream = PrefersAlsa() ? OpenThroughAlsa() : Open();
        if (_stream == null)
        {
            Log.Info($"No sound device ({SDL_GetError()}): the game goes on silently.");
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
            _stream = Open();
        }
        if (_stream == null)
            return;
        _open++;
        SDL_ResumeAudioStreamDevice(_stream);
    }

    /// <summary>False when nothing asks for samples: then time passes with the frames.</summary>
    internal static bool IsOpen => _open > 0;

    public static string Driver => SDL_GetCurrentAudioDriver() ?? "none";

    public void Dispose()
    {
        if (_stream != null)
        {
            _open--;
            SDL_DestroyAudioStream(_stream); // waits for a running Feed
        }
        _self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>
    /// SDL's own way to PulseAudio ends the program when the last output goes, and the sound server has nothing to put in its place.
    /// </summary>
    static bool PrefersAlsa()
    {
        if (!OperatingSystem.IsLinux())
            return false;
        var isPulse = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && Driver == "pulseaudio";
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return isPulse;
    }

    /// <summary>To the same sound server. Where ALSA doesn't know the way, SDL takes its own.</summary>
    SDL_AudioStream* OpenThroughAlsa()
    {
        SDL_SetHint(SDL_HINT_AUDIO_ALSA_DEFAULT_DEVICE, "pulse"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "alsa"u8);
        var through = Open();
        if (through != null)
            return through;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        return Open();
    }

    SDL_AudioStream* Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return null;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        return SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(_self));
    }

    /// <summary>Runs on the audio thread whenever the device wants more.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint speaker, SDL_AudioStream* stream, int wantedBytes, int _)
    {
        var me = (Speaker)GCHandle.FromIntPtr(speaker).Target!;
        while (wantedBytes > 0)
        {
            try { me._mixer.Mix(me._block); }
            catch (Exception exception) { Log.Exception(exception, "mixing sound"); } // nothing may reach the native caller
            var bytes = me._block.Length * sizeof(Vector2);
            fixed (Vector2* first = me._block)
                SDL_PutAudioStreamData(stream, (nint)first, bytes);
            wantedBytes -= bytes;
        }
    }
}
