using SDL;
using static SDL.SDL_GLAttr;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The way to the graphics card. An update of its driver, or a fault, may take away all that lies there: then it is found anew,
/// and the game goes on.
/// </summary>
public sealed unsafe partial class Desktop
{
    private const int TellsOfLoss = (int)SDL_GLContextResetNotification.SDL_GL_CONTEXT_RESET_LOSE_CONTEXT;
    private const int Tries = 20;
    private const uint Pause = 500; // milliseconds between them: a driver takes a while to come back

    private readonly bool? isPlain;
    private SDL_GLContextState* context;
    private View? view;
    private Action? draw;

    public Painter Painter { get; private set; }

    public View View => view ??= new(Painter);

    /// <summary>Whether the card has lost everything; asked after each picture.</summary>
    internal Func<bool> HasLost { get; set; } = () => false;

    /// <summary>One frame of the game, and its picture.</summary>
    public void Show(Game game, float seconds)
    {
        game.Frame(seconds, draw ??= View.Draw);
        SDL_GL_SwapWindow(window);
        if (HasLost())
            FindCardAgain();
    }

    public void Present() => SDL_GL_SwapWindow(window);

    private static void AskForCard()
    {
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
    }

    private Painter FindCard()
    {
        if (window != null)
            foreach (int notice in new[] { TellsOfLoss, 0 }) // some drivers know no such notice
            {
                SDL_GL_SetAttribute(SDL_GL_CONTEXT_RESET_NOTIFICATION, notice);
                context = SDL_GL_CreateContext(window);
                if (context != null)
                    break;
            }
        // without a driver Windows has a card of 1996
        if (context == null || SDL_GL_GetProcAddress("glGenSamplers") == 0)
            throw new NoWindowException(
                Say(
                    $"{title} needs a newer graphics driver.\nThe maker of your computer or of its graphics card has it on the web.\nInstall it, then start the game again.\n\n(OpenGL 3.3 is missing: {SDL_GetError()})",
                    $"{title} 需要更新的显卡驱动程序。\n请到电脑或显卡厂商的网站下载并安装，然后重新启动游戏。\n\n（缺少 OpenGL 3.3：{SDL_GetError()}）"
                )
            );
        KeepPace();
        HasLost = FindNotice();
        return new(name => SDL_GL_GetProcAddress(name), isPlain);
    }

    private static Func<bool> FindNotice()
    {
        string? name =
            SDL_GL_ExtensionSupported("GL_KHR_robustness") ? "glGetGraphicsResetStatus"
            : SDL_GL_ExtensionSupported("GL_ARB_robustness") ? "glGetGraphicsResetStatusARB"
            : null;
        var ask = name == null ? null : (delegate* unmanaged<int>)SDL_GL_GetProcAddress(name);
        return ask == null ? () => false : () => ask() != 0;
    }

    private void DropCard()
    {
        if (context != null)
            SDL_GL_DestroyContext(context);
        context = null;
    }

    private void FindCardAgain()
    {
        Log.Warning("The graphics driver has begun anew, and so does the picture.");
        var size = Painter.Window;
        view?.Dispose();
        (view, draw) = (null, null);
        Painter.Dispose();
        for (int left = Tries; ; left--)
            try
            {
                DropCard();
                Painter = FindCard();
                break;
            }
            catch (NoWindowException) when (left > 0)
            {
                SDL_Delay(Pause);
            }
            catch (NoWindowException error)
            {
                throw new NoWindowException(
                    Say(
                        $"{title} has lost the graphics card, and it doesn't come back.\nWhat was earned is saved. Please restart the computer.\n\n({error.Message})",
                        $"{title} 无法再使用显卡。\n进度已经保存，请重新启动电脑。\n\n（{error.Message}）"
                    )
                );
            }
        Painter.Window = size;
    }
}
