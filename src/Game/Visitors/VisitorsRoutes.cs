/*
 * Listens, once created, for presses on the policeman and the professor, and opens a dialog for
 * the one and the achievements for the other.
 */
namespace Kroxy.Visitors;

/// <summary>The dialogs that the park's characters open.</summary>
public sealed class VisitorsRoutes : Component
{
    public static readonly Route Policeman = new("DialogPoliceman");

    protected override void OnCreated()
    {
        KroxyHumanPoliceman.EventPressed.Listen(this, () => Policeman.Open<DialogPoliceman>(it => it.InitDialog()));
        KroxyHumanProfessor.EventActiveTaskPressed.Listen(this, _ => GoalsRoutes.MiniAchievements.Open());
    }
}
