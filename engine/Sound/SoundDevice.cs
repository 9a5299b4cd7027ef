using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Lets one game be heard. Only a real window opens it; when the device vanishes or comes, the game doesn't notice.</summary>
public static unsafe class SoundDevice
{
    private const uint FadesIn = 50; // milliseconds
    private const int Store = 1; // seconds of sound for a pause; the longest ones take a third of that
    private const int Frame = 2 * sizeof(float); // bytes: left and right

    private static volatile Game? heard;
    private static volatile bool isOpen;
    private static readonly HashSet<SDL_AudioDeviceID> known = [];
    private static SDL_AudioStream* stream;

    /// <summary>So long, in seconds, all threads stood still at once, and so much sound was left then at least.</summary>
    public static (double Longest, double Left) Pauses { get; private set; } = (0, double.PositiveInfinity);

    public static bool IsOpen => isOpen && heard != null;

    /// <summary>Without a device all but the sound stays the same, and the first one that is plugged in is heard.</summary>
    public static void Open(Game game)
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Log.Error(
                $"The game is silent: the system's sound can't be reached ({SDL_GetError()}). On Debian and Ubuntu the package libpulse0 may be missing."
            );
            return;
        }
        heard = game;
        Game.Paused += () => Rest(game);
        Game.Resumed += () => GoOn(game);
        Game.Quitting += () => heard = null;
        using (var devices = SDL_GetAudioPlaybackDevices())
            for (int i = 0; i < devices?.Count; i++)
                known.Add(devices[i]);
        SDL_AddEventWatch(&Watch, 0);
        Start();
        if (!isOpen)
            Log.Error($"The game is silent until headphones or loudspeakers are plugged in ({SDL_GetError()}).");
    }

    private static void Start()
    {
        if (isOpen || heard is not { } game)
            return;
        var form = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 2,
            freq = Samples.Rate,
        };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, 0);
        if (stream == null)
            return;
        isOpen = true;
        game.Mixer.Prepare();
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>An open device keeps the computer awake, even if it plays nothing.</summary>
    private static void Rest(Game game)
    {
        game.Mixer.IsSilent = true;
        if (!isOpen)
            return;
        isOpen = false;
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0)
            return; // the window has gone first, and has taken it along
        SDL_Delay(FadesIn); // no click
        SDL_DestroyAudioStream(stream);
    }

    private static void GoOn(Game game)
    {
        game.Mixer.IsSilent = false;
        Start();
    }

    /// <summary>
    /// Something during which all threads of the game stand still, also the one that fills the device: that plays on from what
    /// was mixed before. What is left of it is mixed anew, so that nothing that begins then is late.
    /// </summary>
    internal static void PlayThrough(Action pause)
    {
        if (!IsOpen || heard is not { } game)
        {
            pause();
            return;
        }
        var before = GC.GetTotalPauseDuration();
        SDL_SetAudioStreamGetCallback(stream, null, 0);
        game.Mixer.Mark();
        int first = SDL_GetAudioStreamQueued(stream);
        Add(stream, Store * Samples.Rate * 2);
        pause();
        int left = SDL_GetAudioStreamQueued(stream);
        SDL_ClearAudioStream(stream);
        game.Mixer.GoBack(Store * Samples.Rate - Math.Max(left - first, 0) / Frame);
        SDL_SetAudioStreamGetCallback(stream, &Fill, 0);
        Pauses = (
            Math.Max((GC.GetTotalPauseDuration() - before).TotalSeconds, Pauses.Longest),
            Math.Min((double)left / Frame / Samples.Rate, Pauses.Left)
        );
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint data, SDL_AudioStream* stream, int wanted, int total) =>
        Add(stream, wanted / sizeof(float));

    private static void Add(SDL_AudioStream* stream, int tones)
    {
        Span<float> block = stackalloc float[1024];
        for (int left = tones; left > 0; left -= block.Length)
        {
            var part = block[..Math.Min(left, block.Length)];
            if (heard is { } game)
                game.Mixer.Mix(part);
            else
                part.Clear();
            fixed (float* from = part)
                SDL_PutAudioStreamData(stream, (nint)from, part.Length * sizeof(float));
        }
    }

    /// <summary>Headphones come or go. Those that were there from the start are announced, too.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint data, SDL_Event* happened)
    {
        var device = happened->adevice;
        bool isNew =
            happened->Type == SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED
            && !device.recording
            && known.Add(device.which);
        bool isGone = happened->Type == SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED && known.Remove(device.which);
        if (isNew || isGone)
            heard?.Queue(Change);
        return true;
    }

    private static void Change()
    {
        Start();
        Sound.TellOfDevice();
    }
}
