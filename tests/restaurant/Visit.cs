using System.Runtime.CompilerServices;

namespace Tests.Restaurant;

/// <summary>
/// One guest from door to door, served as soon as it waits: ./shot tests/visit --who hippo [--seat 3] [--wears 2]
/// --at 3,3.1,3.2 --out hippo.png. It wears 0 a hat, 1 glasses or 2 a scarf. Tells when each gesture begins and who speaks.
/// </summary>
public static class Visit
{
    private const int Number = 102; // of the scene
    private const float Politeness = 2; // seconds until it is served
#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register() =>
        Scenes.Add(
            "tests/visit",
            Number,
            scene =>
            {
                scene.Add("before").Add<Evening.Before>();
                scene.Add("waiter").Add<Waiter>();
                RestaurantScene.Build(scene);
            }
        );

    private sealed class Waiter : Component
    {
        private Npc guest = null!;
        private string last = "";

        protected override void FirstFrame()
        {
            NpcRule.Instance!.PauseTime(true); // nobody else comes
            StaticManager.randomDress = int.Parse(Game.Setting("wears") ?? "0");
            int seat = int.Parse(Game.Setting("seat") ?? "2");
            var animal = Enum.Parse<AnimalsType>(Game.Setting("who") ?? "bear");
            guest = Templates.Create(GuestCast.All[(int)animal], NpcRule.Instance.seatPlace[seat - 1]).Get<Npc>()!;
            guest.MoveToTarget(seat, NpcRule.Instance.endPos);
        }

        protected override void Update()
        {
            if (guest.IsDestroyed)
                return;
            string now = guest.Object.Get<Animator>()!.State().Name + (Engine.Sound.IsSpeaking ? " speaks" : "");
            if (now != last)
                Console.WriteLine($"{Time.Now:0.00} {last = now}");
            if (!guest.IsWaiting || guest.Waited < Politeness || guest.Wish is not { } dish)
                return;
            guest.NpcAnimator(dish);
            guest.TotalEatTime();
            DropFAareaManage.Instance.FindPortion(dish)?.Destroy();
        }
    }
}
