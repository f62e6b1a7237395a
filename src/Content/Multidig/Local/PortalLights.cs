/*
 * Dresses the portal on the map with sparkles for one state and a floating sleep sign for the
 * other, and puts rays on each dinosaur sign. All of it goes to one MapMultiDigLocalTarget on the
 * portal, which takes over the switching.
 */
namespace Kroxy.Content;

/// <summary>The portal sparkles on days for digging and sleeps on others; a light shows whose island is near.</summary>
static class PortalLights
{
    public static void Add(KroxyDigSiteSelector_LocationPortal portal, KroxyDigSiteSelector_DinoSign[] signs)
    {
        // The portal must already have its "Open/Look" child, since both states hang below it.
        var look = portal.Object.Find("Open/Look")!;
        var awake = look.Add("Awake").At(0, 0.35f);
        Effects.Stream(awake, Particles.Sparkles with { Gravity = -0.4f }, 9, ParticleShape.Disc(0.8f));
        var asleep = Hints.Floating(look, "Asleep", 0.9f, 0.9f);
        asleep.AddIcon("Zzz", "booth;sticker_zzz", 110).Object.Add(new Bob { Reach = new(4, 8), Period = 3 });

        // The lights keep the order of the signs, so a light and its sign share an index.
        portal.Object.Add(new MapMultiDigLocalTarget
        {
            _Activated = [.. signs.Select(Light)],
            _PortalActivedRoot = awake,
            _PortalDeactivatedRoot = asleep,
            _PortalTarget = portal._PortalTarget,
            _PortalActive = portal._PortalActive,
        });
    }

    static SceneObject Light(KroxyDigSiteSelector_DinoSign sign)
    {
        var light = sign.Object.AddRays(size: 1.5f, period: 14, Palette.Gold).Object;
        // Makes the rays the first child, behind what else the sign holds.
        light.SiblingIndex = 0;
        return light;
    }
}
