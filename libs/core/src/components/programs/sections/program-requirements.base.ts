import { Directive, input } from '@angular/core';
import { ProgramRequirement } from '../../../classes/programs/program-requirement';
import { ProgramSectionBase } from './program-section.base';

/** What the programme asks for at present, and how much of it is done. */
@Directive()
export abstract class ProgramRequirementsBaseComponent extends ProgramSectionBase {
  readonly programRequirements = this.listOf(this.programsFacade.getProgramRequirements$);
}

@Directive()
export abstract class ProgramRequirementItemBaseComponent {
  readonly programRequirement = input.required<ProgramRequirement>();
}
